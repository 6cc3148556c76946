namespace Gildrun.CardGame;

public partial class KTRCardStack
{
    MeshRenderer? _background;

    /// <summary>What is drawn under the pile, made when first asked for.</summary>
    public MeshRenderer background => _background.OrNull() ?? (_background = new SceneObject("Background", Object).Add<MeshRenderer>());
}
