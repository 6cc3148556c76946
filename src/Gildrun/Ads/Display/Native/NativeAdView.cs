/*
 * Builds the row for a native advert and leaves it hidden. AddNativeAd lays out the pictures, the
 * words and the buttons, hands each to the KTRNativeAdsDisplay on the same row and returns that
 * component. Texts and pictures start empty, so whoever holds the component has to fill them and
 * make the row active before the player sees anything.
 */
using Gildrun.Ui.Kit;

namespace Gildrun.Ads;

/// <summary>A row with a picture, some words and a button.</summary>
public static class NativeAdView
{
    const float Height = 220;
    const float IconSize = 156, PrivacySize = 44;

    public static KTRNativeAdsDisplay AddNativeAd(this SceneObject panel) => panel.AddElement("Advert", static row =>
    {
        row.TakeSize(0, Height).FlexibleWidth = 1;
        row.Add<Picture>(static ground => (ground.Sprite, ground.TakesHits) = (Frames.Row, false));
        row.StandInRow(Style.Close).Padding = new(Style.Close, 0, Style.Close, 0);
        row.Add<KTRNativeAdsDisplay>(ad =>
        {
            ad.iconImage = row.AddPicture(null, IconSize, IconSize);
            ad.iconButton = ad.iconImage.MakePressable();
            var words = row.AddColumn(0);
            words.Get<LineGroup>()!.Alignment = ChildAlignment.MiddleLeft;
            // They take what the button leaves.
            words.Get<LayoutElement>()!.PreferredWidth = 0;
            ad.adTitleText = words.AddLine(Style.RowText, "", Style.Spruce);
            ad.adText = words.AddLine(Style.SecondText, "", Style.SoftInk);
            ad.callToActionButton = row.AddSmallButton(ButtonStyle.Blue, "");
            ad.privacyIcon = row.AddPicture(null, PrivacySize, PrivacySize);
            // The offset is -33 on both axes, 44 * 0.75, so it follows PrivacySize when that
            // changes.
            ad.privacyIcon.Object.Pin(Vector2.One, new(-PrivacySize * 0.75f));
            ad.privacyIcon.Color = Style.SoftInk;
            ad.privacyButton = ad.privacyIcon.MakePressable();
        });
        row.Active = false;
    }).Get<KTRNativeAdsDisplay>()!;
}
