using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Celebrations;

/// <summary>An animation in its pack: a picture of it, or what tells that it is still to come.</summary>
public sealed class KTRAnimationCollectionPackItemView : Component
{
    public enum CollectionState { Locked = 0, Uncollected = 1, Collected = 2 }

    const float UnlockTime = 0.4f, GlowTime = 1;

    // By then the cards have flown away, which hide it before.
    const float UnlockDelay = 1.2f;

    public KTRTMPButton collectedButton = null!;
    public Picture collectedItemImage = null!;

    /// <summary>Stands in the place of a picture.</summary>
    public Picture stateIcon = null!;
    public Label itemNameLabel = null!;

    CollectionState state;
    Texture? icon;

    public KTRWinningAnimationObject dataObject { get; private set; } = null!;

    public void SetItemData(KTRWinningAnimationObject newDataObject, CollectionState newState)
    {
        (dataObject, state) = (newDataObject, newState);
        // A locked pack has no names at all.
        itemNameLabel.Object.Active = state != CollectionState.Locked;
        stateIcon.Sprite = state == CollectionState.Locked ? Icons.Lock : Icons.Help;
        stateIcon.Enabled = state != CollectionState.Collected;
        collectedItemImage.Enabled = collectedButton.Enabled = false;
        if (state != CollectionState.Collected) return;

        itemNameLabel.Text = KTRLocalization.Get(dataObject.title);
        // Beside the game, so that a window full of pictures opens at once.
        Task.Run(() =>
        {
            var picture = newDataObject.winningAnimationIcon;
            MainThread.Post(() => ShowPicture(picture));
        });
    }

    /// <summary>For those that were collected.</summary>
    public void SetCollectedButtonPressedCallback(Action<KTRWinningAnimationObject> onPressed)
    {
        if (state != CollectionState.Collected) return;

        collectedButton.Enabled = true;
        collectedButton.Clicked.Add(() => onPressed(dataObject));
    }

    /// <summary>The picture appears in a burst of light.</summary>
    public void PlayUnlockedAnimation()
    {
        var frame = collectedItemImage.Object.Parent!;
        frame.Transform.LocalScale = new(0, 0, 1);
        frame.Transform.ScaleTo(1, UnlockTime, Easing.BackOut, UnlockDelay);
        frame.AddGlow().Play(GlowTime, UnlockDelay);
    }

    protected override void OnDestroyed() => icon.OrNull()?.Destroy();

    void ShowPicture(Texture? picture)
    {
        if (!this.Exists())
        {
            picture?.DestroyNow();
            return;
        }
        (collectedItemImage.Texture, collectedItemImage.Enabled) = (icon = picture, picture is not null);
        if (picture is null) (stateIcon.Sprite, stateIcon.Enabled) = (Icons.Fireworks, true);
    }
}
