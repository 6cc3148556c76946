/*
 * Lays out two parts of the event: a header with the steps at the narrower card size, and the
 * details with time left, ranking and help bar. The templates only create the parts and store them
 * in the view's fields; their texts start empty until KTRCommunityEventRankingView.Show sets them.
 */
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>What a won game shows of the event, above its own results. The event's own window has the same.</summary>
static class CommunityResultsView
{
    const float TextGap = 8;

    public static readonly Template<KTRCommunityEventResultsScreenHeaderComponentView> Header =
        Template.For<KTRCommunityEventResultsScreenHeaderComponentView>("Community event", static header =>
        {
            FillWidth(header.Object);
            header.rewardView = CommunityTrackView.AddTrack(header.Object, CommunityTrackView.InResults);
        });

    public static readonly Template<KTRCommunityEventRankingView> Details = Template.For<KTRCommunityEventRankingView>("Community event", static details =>
    {
        FillWidth(details.Object);
        details.Object.AddElement("Texts", texts =>
        {
            // The row takes the full width, so the time can stand at the left and the ranking text
            // at the right.
            texts.Add<LayoutElement>(static size => size.FlexibleWidth = 1);
            texts.StandInRow(Style.Near);
            details.timeLeft = texts.AddText(Style.RowText, "", Style.SoftInk);
            details.rankingText = texts.AddText(Style.RowText with { Align = TextAlign.Right }, "", Style.SoftInk);
        });
        details.helpBar = details.Object.AddProgress(height: Style.SmallProgressHeight);
    });

    static void FillWidth(SceneObject part)
    {
        part.Add<LayoutElement>(static size => size.FlexibleWidth = 1);
        part.StandInColumn(TextGap);
    }
}
