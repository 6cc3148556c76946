using Gildrun.Core;
using Gildrun.Ui;
using static Gildrun.Ui.KTRLayout;

namespace Gildrun.Ads;

/// <summary>An advert of our own: its picture for each shape of the screen, and where it leads.</summary>
/// <param name="creative">Also taken where the name for another shape is missing. For a film it is the film's name.</param>
public sealed record KTRInternalAd(string creative, string clickurl, string lcreative = "", string creativeTablet = "", string lcreativeTablet = "")
{
    const string Folder = "Images/Internal Ads Images/";

    public string GetCreative(KTRLayout layout)
    {
        var name = (layout.IsDeviceMatch(LayoutDevices.Tablet), layout.IsOrientationMatch(LayoutOrientations.Landscape)) switch
        {
            (true, true) => lcreativeTablet,
            (true, false) => creativeTablet,
            (false, true) => lcreative,
            _ => creative,
        };
        return name.Length > 0 ? name : creative;
    }

    /// <summary>Tells once, when the advert has gone, whether the player has followed it.</summary>
    public void Show(Action<bool> closed)
    {
        var wasClicked = false;
        var card = KTRUIManager.instance.InstantiateMultiLayoutUI<AdCardController>();
        card.Configure(new(LoadPicture));
        card.acted = () =>
        {
            wasClicked = true;
            App.OpenLink(clickurl);
        };
        card.gone = () => closed(wasClicked);
        KTRUIManager.instance.ShowView(card);
    }

    /// <summary>For the screen as it is now. Without a picture the advert can still be closed.</summary>
    Sprite? LoadPicture()
    {
        var path = Folder + GetCreative(KTRUIManager.currentLayout);
        var picture = Resources.Load<Sprite>(path);
        if (!picture.Exists()) KTRLogger.LogErrorFormat("SetAdImage could not load image at path: {0}", path);
        return picture;
    }
}
