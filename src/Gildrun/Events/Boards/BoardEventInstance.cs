using Gildrun.Core;
using Gildrun.Screens;

namespace Gildrun.Events;

/// <summary>One occurrence of an event with a board, and how its button beside the table shows what there is to use.</summary>
public abstract class BoardEventInstance<TDefinition, TRewards, TRewardsStatus> : KTREventInstance<TDefinition, TRewards, TRewardsStatus>, IBoardEventInstance
    where TDefinition : class, KTRIEventDefinition
    where TRewards : KTREventRewards
    where TRewardsStatus : class, KTRIEventRewardsStatus
{
    const string ENGAGED_WITH_EVENT_STARTED_PROMPT = "engagedWithEventStartedPrompt";

    protected BoardEventInstance(TDefinition definition) : base(definition) { }
    protected BoardEventInstance(Func<int, TDefinition?> findDefinition) : base(findDefinition) { }

    public bool engagedWithEventStartedPrompt { get; set; }
    public int badgeNumberOffset { get; set; }

    protected abstract IBoardEvent Owner { get; }

    /// <summary>What the player has for the board and has not used.</summary>
    protected abstract int Unused { get; }

    // Whoever knows the board sees it beside the table, however new.
    public override bool ShouldShowPlayfieldButtonDuringSuppression() => Owner.HasViewedBoard && Owner.IsPlayingEventDeal();
    public override bool ShouldShowPlayfieldButtonDuringFTUE() => ShouldShowPlayfieldButtonDuringSuppression();
    public override bool ShouldShowPlayfieldButtonForWinSequence() => UIManager.instance.AreEarningsShown;
    public override int GetEventHubBadgeNumber() => IsEventCompleted() ? 0 : GetPlayfieldButtonBadgeNumber();
    public override int GetPlayfieldButtonBadgeNumber() => Unused + badgeNumberOffset;

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetBool(ENGAGED_WITH_EVENT_STARTED_PROMPT, engagedWithEventStartedPrompt);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        engagedWithEventStartedPrompt = reader.GetBool(ENGAGED_WITH_EVENT_STARTED_PROMPT, false);
    }
}
