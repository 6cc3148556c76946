/*
 * Puts a picture and two lines of text about another game on the loading screen. ShowView builds
 * it from the stored data, and the loading routine then waits on ShouldDismissView before it goes
 * on.
 */
using Gildrun.Core;
using Gildrun.Ui.Kit;

namespace Gildrun.Services;

/// <summary>Tells of another game while this one loads, for long enough to be read.</summary>
public sealed class KTRLoadingCPXView : Component
{
    const float MINIMUM_CPX_VIEW_TIME = 2;
    const int LongestPictureSide = 320;
    const float PictureSize = 220, PictureHeight = -390, TextHeight = -580, TextWidth = 1600;

    /// <summary>
    /// Set when the component is constructed, so the two seconds count from there.
    /// </summary>
    readonly float timeSinceCPXViewShown = (float)Clock.RealTime;
    Texture? icon;

    public bool ShouldDismissView() => Clock.RealTime - timeSinceCPXViewShown > MINIMUM_CPX_VIEW_TIME;

    /// <summary>Null when there is nothing to tell, or its picture has gone.</summary>
    public static KTRLoadingCPXView? ShowView(SceneObject parent)
    {
        // The tests run from left to right, so the picture is read from disk only once there is a
        // game to show.
        if (!KTRLoadingCPXDataStoreAccess.GetIsAllowed() || KTRLoadingCPXDataStoreAccess.GetCurrentBursts() is not { } bursts
            || KTRLoadingCPXDataStoreAccess.FindMostRelevantBurst(bursts, KTRDateTime.Now) is not { } burst
            || Photo.Load(burst.iconPath, LongestPictureSide) is not { } icon) return null;

        var place = SceneObject.ForInterface("Another game", parent);
        place.Rect.Fill();
        place.AddPicture(new(icon), PictureSize, PictureSize).Rect.AnchoredPosition = new(0, PictureHeight);
        var text = place.AddText(Style.BodyText with { Align = TextAlign.Center }, $"Like {bursts.hostAppTitle}?\nTry <b>{burst.burstAppTitle}</b>!", Style.Ivory);
        (text.Rect.SizeOffset, text.Rect.AnchoredPosition) = (new(TextWidth, PictureSize), new(0, TextHeight));
        // Hands the texture to the view, which has to destroy it.
        return place.Add<KTRLoadingCPXView>(view => view.icon = icon);
    }

    protected override void OnDestroyed() => icon.OrNull()?.Destroy();
}
