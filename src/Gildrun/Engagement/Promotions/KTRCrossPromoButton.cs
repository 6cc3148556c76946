/*
 * Shows whatever game the manager currently has at the place named by crossPromoTag, and passes
 * impressions and clicks back under the same tag. SetupCrossPromoButton has to run again when the
 * places are filled anew, since nothing here listens for that.
 */
namespace Gildrun.Engagement;

/// <summary>A place for another game: its picture and its name. Without a game it is not there.</summary>
public class KTRCrossPromoButton : Component
{
    public string crossPromoTag = "";
    public Picture image = null!;
    public Label title = null!;
    public Button button = null!;

    static KTRCrossPromoManager Manager => KTRCrossPromoManager.instance;

    protected override void OnCreated() => button.Clicked.Add(Click);

    public virtual void SetupCrossPromoButton()
    {
        var place = Manager.GamesOf(crossPromoTag).At(crossPromoTag);
        SetImageAndTitle(place?.Picture, place is { Game: var game } ? Manager.Localized(game, game.titleText) : null);
    }

    public void ImpressionAction() => Manager.CrossPromoSpotImpression(crossPromoTag);

    protected virtual void Click() => Manager.CrossPromoAdClick(crossPromoTag);

    protected void SetImageAndTitle(Sprite? picture, string? name)
    {
        // The picture alone decides: a game without one is hidden even if it has a name.
        Object.Active = picture is not null;
        if (picture is null) return;

        image.Sprite = picture;
        title.Text = name ?? "";
    }
}
