namespace Gildrun.Events;

/// <summary>A place with three shops beside the way.</summary>
sealed class KTRTravelSouvenirEventDefinition(int week, string badge, KTRTravelEventMapTheme theme) : KTRTravelEventDefinition(week, badge, theme)
{
    public SouvenirRewards souvenirs { get; } = new(week);

    public override KTREventRewards rewards => souvenirs;
}
