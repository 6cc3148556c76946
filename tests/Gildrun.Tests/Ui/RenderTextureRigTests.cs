/*
 * Checks that a snapshot taken from a render texture rig keeps its pixels after the rig is
 * destroyed, and that an added camera goes with it.
 */
using Gildrun.Ui;

namespace Gildrun.Tests.Ui;

public sealed class RenderTextureRigTests : IDisposable
{
    readonly GameStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_snapshot_outlives_the_rig_and_the_cameras_that_drew_it()
    {
        var rig = new SceneObject("Rig").Add<KTRRenderTextureRig>();
        // The camera draws no layers, so its red clear colour alone fills the picture and can be
        // recognised later.
        var second = new SceneObject("Second").Add<Camera>(static camera => (camera.Depth, camera.Layers, camera.ClearColor) = (-99, 0, new(1, 0, 0)));
        rig.AddRenderTextureCamera(second);
        Assert.Null(rig.GetSnapshotTexture());

        rig.Initialize(new(4, 4), 4, 4);
        stage.RunFrame();
        var kept = rig.GetSnapshotTexture()!;
        rig.Object.Destroy();
        stage.RunFrame();

        Assert.Equal(new(1, 0, 0), kept.GetPixel(1, 1));
        // The camera sits on an object of its own, yet destroying the rig destroys it as well.
        Assert.False(second.Exists());
    }
}
