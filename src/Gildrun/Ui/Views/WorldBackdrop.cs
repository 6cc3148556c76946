using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>
/// A part of the world behind a view. It can't fade, so a picture stands in for it while the view comes and goes. Below another view that
/// covers the window it isn't drawn.
/// </summary>
public sealed class WorldBackdrop : Component
{
    Camera[] cameras = [];
    Picture standIn = null!;

    /// <summary>Whether the player sees the world itself, and not a picture of it.</summary>
    public bool IsWorldShown { get; private set; }

    /// <param name="cameras">What the first one sees is what fades.</param>
    public static WorldBackdrop AddTo(SceneObject view, params Camera[] cameras) => view.Add<WorldBackdrop>(backdrop =>
    {
        backdrop.cameras = cameras;
        backdrop.standIn = view.AddCover("Backdrop", null);
        backdrop.standIn.Object.MoveFirst();
    });

    /// <summary>For a view that is about to come or to go.</summary>
    public void ShowPicture()
    {
        FreePicture();
        standIn.Texture = cameras[0].TakePicture();
        Switch(isWorldShown: false);
    }

    /// <summary>For a view that has come.</summary>
    public void ShowWorld()
    {
        Switch(isWorldShown: true);
        FreePicture();
    }

    protected override void OnEnabled() => SwitchCameras(IsWorldShown);
    protected override void OnDisabled() => SwitchCameras(false);
    protected override void OnDestroyed() => FreePicture();

    void Switch(bool isWorldShown)
    {
        IsWorldShown = isWorldShown;
        standIn.Enabled = !isWorldShown;
        SwitchCameras(isWorldShown && IsLive);
    }

    void SwitchCameras(bool areOn)
    {
        foreach (var camera in cameras)
            if (camera.Exists()) camera.Enabled = areOn;
    }

    void FreePicture()
    {
        standIn.Texture.OrNull()?.DestroyNow();
        standIn.Texture = null;
    }
}
