namespace Gildrun.Engagement;

/// <summary>A place for another game: its picture and its name. Without a game it is not there.</summary>
public sealed class KTRCrossPromoButton : Component
{
    public string crossPromoTag = "";
    public Picture image = null!;
    public Label title = null!;
    public Button button = null!;

    static KTRCrossPromoManager Manager => KTRCrossPromoManager.instance;

    protected override void OnCreated() => button.Clicked.Add(() => Manager.CrossPromoAdClick(crossPromoTag));

    public void SetupCrossPromoButton()
    {
        var place = Manager.GamesOf(crossPromoTag).At(crossPromoTag);
        Object.Active = place is not null;
        if (place is not { } found) return;

        image.Sprite = found.Picture;
        title.Text = found.Game.titleText;
    }

    public void ImpressionAction() => Manager.CrossPromoSpotImpression(crossPromoTag);
}
