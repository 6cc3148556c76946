using Gildrun.Core;

namespace Gildrun.Celebrations;

/// <summary>What all figures have in common.</summary>
static class Figure
{
    // The camera looks at the middle of the figure, a little from above: so many degrees, from so many metres away.
    const float Middle = 0.94f, Elevation = 13, Distance = 6;

    // What the camera sees at the place of the figure, in metres.
    const float Stage = 2.3f;

    const float ShadowSize = 0.9f;

    // From the upper left, over the viewer's shoulder.
    static readonly Vector3 light = new(-0.5f, 0.8f, -1);

    public static Template<KTRWinningAnimationRigged3DModelController> Template(string name, Physique body, Lazy<Mesh> mesh, float skirtAngle) =>
        Engine.Objects.Template.ForWorld<KTRWinningAnimationRigged3DModelController>(name, model =>
        {
            // Each card has its place in the clothes.
            model.randomizeNormalCards = false;
            model.parentTransform = new SceneObject("Parent", model.Object).Transform;
            model.rigged3DModelTransform = new SceneObject("Model", model.parentTransform.Object).Transform;
            var figure = new SceneObject("Figure", model.rigged3DModelTransform.Object);
            var puppet = figure.Add<Puppet>(puppet =>
            {
                puppet.Build(body);
                puppet.SkirtAngle = skirtAngle;
            });
            model.animationComponent = figure.Add<ClipPlayer>();
            model.meshRenderer = figure.Add<SkinnedMeshRenderer>(renderer =>
                (renderer.Mesh, renderer.Material, renderer.Bones, renderer.Light) = (mesh.Value, new(ShaderProgram.CutOut), puppet.Bones, light));
            AddShadow(figure);
            model.animationCamera = new SceneObject("Camera", model.Object).Add<Camera>(camera =>
                (camera.AngleOfView, camera.Clear) = (2 * float.RadiansToDegrees(MathF.Atan(Stage / 2 / Distance)), CameraClear.Nothing));
            var eye = model.animationCamera.Transform;
            eye.LocalRotation = Angles.About(Vector3.UnitX, Elevation);
            eye.LocalPosition = new Vector3(0, Middle, 0) - Distance * Vector3.Transform(Vector3.UnitZ, eye.LocalRotation);
        });

    static void AddShadow(SceneObject figure)
    {
        var shadow = new SceneObject("Shadow", figure).Add<MeshRenderer>(renderer =>
        {
            renderer.Mesh = KTRUtil.CreateSimpleQuadMesh(ShadowSize, ShadowSize, new(0, 0, 1, 1));
            renderer.Material = new(ShaderProgram.Picture) { Texture = Resources.Load<Texture>("Images/Cards/floor-shadow") };
            // Below all figures.
            renderer.DepthBias = 3;
        });
        shadow.Transform.LocalRotation = Angles.About(Vector3.UnitX, 90);
    }
}
