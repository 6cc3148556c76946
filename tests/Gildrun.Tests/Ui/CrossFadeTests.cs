/*
 * Fades from the camera of the game to another one and checks that the new camera alone stays
 * active and neither keeps a render target, whether the fade runs out or is removed.
 */
using Gildrun.Game;
using Gildrun.Ui;

namespace Gildrun.Tests.Ui;

public sealed class CrossFadeTests : IDisposable
{
    readonly GameStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(0.3f, true)]
    [InlineData(2, false)]
    public void Only_the_new_camera_is_left_however_a_cross_fade_ends(float seconds, bool isCancelled)
    {
        var (table, other) = (GameManager.instance.gameCamera, new SceneObject("Other").Add<Camera>());
        var fade = KTRUIManager.instance.UIBackgroundCanvas.Object.Add<RenderTextureCrossFader>().GetCameraCrossFadeTweener(other, table, new(1));
        fade.Start();
        stage.RunFor(seconds);
        // After 0.3 of 1 second the old camera still draws into a texture. Remove has to bring
        // about the same end state as the full fade.
        if (isCancelled)
        {
            Assert.NotNull(table.Target);
            fade.Remove();
            stage.RunFrame();
        }
        Assert.Equal((null, null, true, false), (table.Target, other.Target, other.Object.Active, table.Object.Active));
    }
}
