namespace Gildrun.Services;

/// <summary>What the player sees while the game starts.</summary>
static class LoadingScene
{
    public const string Name = "Loading";

    static readonly Color night = Color.FromHex("#0F3B33");
    static readonly Color ivory = Color.FromHex("#FBF6EA");

    public static void Build(SceneObject root)
    {
        var canvas = SceneObject.ForInterface("Loading screen", root);
        canvas.Add<CanvasScaler>(scaler => (scaler.ReferenceSize, scaler.Match) = (new(2732, 2048), Screen.Width < Screen.Height ? 0 : 1));
        canvas.Add<Canvas>();
        var cover = SceneObject.ForInterface("Cover", canvas);
        cover.Rect.Fill();
        cover.Add<Picture>(picture => picture.Color = night);
        var group = cover.Add<Group>();

        var title = AddLabel(cover, "Title", 220, new(0, 120));
        title.Text = KTRLocalization.Get(LocKey.Game.APP_TITLE);
        var tip = AddLabel(cover, "Tip", 52, new(0, -560));
        root.Add<KTRLoadingScreenController>(controller =>
        {
            controller.sceneRootObject = root;
            controller.canvasGroup = group;
            controller.loadingAnimation = cover.Add<ClipPlayer>();
            controller.loadingScreenTips = tip.Object.Add<KTRTextHintsLoader>(hints => hints.textComponent = tip);
        });
    }

    static Label AddLabel(SceneObject parent, string name, float size, Vector2 place)
    {
        var holder = SceneObject.ForInterface(name, parent);
        holder.Rect.AnchoredPosition = place;
        holder.Rect.SizeOffset = new(1900, size * 2.6f);
        return holder.Add<Label>(label => (label.Style, label.Color) = (TextStyle.Default with { Size = size }, ivory));
    }
}
