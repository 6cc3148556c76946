using Gildrun.Ui.Kit;

namespace Gildrun.Engagement;

/// <summary>Another game among the choices of the play menu.</summary>
public sealed record KTRCrossPromoPlayMenuButtonPromo(Sprite appIcon, Wording mainText, Wording secondText, string storeUrl)
{
    const float IconSize = 132;

    public string qvxImpressionLinkAndroid { get; init; } = "";
    public string qvxClickLinkAndroid { get; init; } = "";

    /// <summary>What the next play menu will have. No server names one for this game.</summary>
    public static KTRCrossPromoPlayMenuButtonPromo? Current { get; set; }

    public void AttachTo(SceneObject choices)
    {
        var button = choices.AddLargeButton(ButtonStyle.Ivory, Icons.Gift, mainText, secondText);
        button.Object.MoveFirst();
        button.Object.AddPicture(appIcon, IconSize, IconSize).Object.ChildIndex--;
        button.Clicked.Add(() =>
        {
            KTRCrossPromoManager.SendTracker(qvxClickLinkAndroid);
            App.OpenLink(storeUrl);
        });
        KTRCrossPromoManager.SendTracker(qvxImpressionLinkAndroid);
    }
}
