/*
 * Builds the steps as rows of card buttons. AddTrack makes the column with its
 * KTRCommunityEventRewardGroupView, whose Init later calls AddItem for the rewards of each tier.
 * AddItem fills the item view's fields with the parts it creates; which of them are visible is
 * decided afterwards by the item's Refresh.
 */
using Gildrun.CardGame;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>Steps in the shape of cards, as many in a row as there is room for.</summary>
static class CommunityTrackView
{
    public static readonly Color LockedTint = Color.White.WithAlpha(0.35f);

    /// <summary>How wide a card is: below results there is less room.</summary>
    public const float InResults = 150, InOwnWindow = 220;

    // The frame of the next step lies in there.
    const float Padding = 12;
    const float RowWidth = Style.MenuWidth - 2 * Style.PanelPadding;
    const float MarkSize = 84, LockSize = 76, GiftSize = 130;

    // It comes down like a stamp.
    static readonly Clip completion = new Clip("completion", 0.9f)
        .Scale("", new(new CurveKey(0, 2.5f, 0, -8), new(0.3f, 0.9f), new(0.45f, 1)))
        .Fade("", Curve.Linear(0, 0, 0.2f, 1));

    public static KTRCommunityEventRewardGroupView AddTrack(SceneObject parent, float cardWidth) => parent.AddElement("Steps", track =>
    {
        track.Add<LayoutElement>(static size => size.FlexibleWidth = 1);
        track.StandInColumn(0);
        track.Add<KTRCommunityEventRewardGroupView>(view => view.cardWidth = cardWidth);
    }).Get<KTRCommunityEventRewardGroupView>()!;

    public static KTRCommunityEventRewardItemView AddItem(SceneObject track, float cardWidth, KTRCommunityEventTierReward[] rewards)
    {
        // n cards need n widths and n - 1 gaps, so one gap is added to the row before dividing. A
        // card of 150 counts as 174, with the padding on both sides. The cast drops the part of a
        // card that no longer fits.
        var mostInRow = (int)((RowWidth + Style.Tight) / (cardWidth + 2 * Padding + Style.Tight));
        var row = track.Children.LastOrDefault();
        if (row is null || row.Children.Count == mostInRow) row = track.AddElement("Row", static made => made.StandInRow(Style.Tight, ChildAlignment.MiddleCenter));
        // Both are set inside the callback and used right after AddPressable, so the callback has
        // to run before that call returns.
        KTRCommunityEventRewardItemView item = null!;
        Picture card = null!;
        var button = row.AddPressable<KTRTMPButton>(Skin.Link, new(Padding), 0, (made, _) =>
        {
            item = made.Add<KTRCommunityEventRewardItemView>();
            card = made.AddPicture(rewards.Length == 1 ? null : Frames.Row, cardWidth, cardWidth / KTRPlayfieldPositioner.CARD_WIDTH_HEIGHT_RATIO);
            item.inProgressContainer = made.AddCover("Next", Frames.Chosen).Object;
            item.inProgressPercentageLabel = item.inProgressContainer.AddPlate(Style.CaptionText);
            var closed = AddSign(made, Icons.Lock, LockSize);
            closed.Color = Style.Spruce;
            item.lockedContainer = closed.Object;
            var mark = AddSign(made, Occasions.CheckMark, MarkSize);
            item.completedContainer = mark.Object;
            // Refresh switches the mark on for steps reached long ago too. Playing on enable would
            // stamp those again, so PlayCompletionAnimation starts the clip itself.
            item.completedAnimator = mark.Object.Add<ClipPlayer>(static player => (player.DefaultClip, player.PlayOnEnabled) = (completion, false));
        });
        item.itemButton = button;
        // With any other count than one, art stays null, and Refresh then has no picture to tint.
        if (rewards.Length == 1) item.art = RewardPictures.Show(card, rewards[0]);
        else AddSign(card.Object, Occasions.GiftClosed, GiftSize);
        item.itemButton.Clicked.Add(() => KTRCommunityEventManager.PreviewRewards(rewards));
        return item;
    }

    static Picture AddSign(SceneObject card, Sprite sprite, float size)
    {
        var sign = card.AddPicture(sprite, size, size);
        sign.Object.Pin(new(0.5f), default);
        return sign;
    }
}
