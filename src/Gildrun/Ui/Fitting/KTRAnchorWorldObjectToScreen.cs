namespace Gildrun.Ui;

/// <summary>Keeps an object of the world where a point of the screen is, whatever the window's size.</summary>
public sealed class KTRAnchorWorldObjectToScreen : Component
{
    /// <summary>The camera whose picture is meant.</summary>
    public Camera cameraReference = null!;

    /// <summary>The point, as fractions of the screen from its lower left.</summary>
    public float xPosition, yPosition;

    /// <summary>In pixels, added to the point.</summary>
    public float xOffset, yOffset;

    /// <summary>What is moved; the own object unless another is given.</summary>
    public Transform? objectTransform;

    public void PositionElement()
    {
        if (!cameraReference.Exists()) return;

        var depth = Transform.Position.Z;
        var point = new Vector3(xPosition * Screen.Width + xOffset, yPosition * Screen.Height + yOffset, depth - cameraReference.Transform.Position.Z);
        (objectTransform.OrNull() ?? Transform).Position = cameraReference.ScreenToWorld(point) with { Z = depth };
    }

    protected override void OnEnabled()
    {
        KTRUIManager.instance.onScreenSizeChanged.Subscribe(HandleScreenSizeChanged);
        PositionElement();
    }

    protected override void OnDisabled()
    {
        if (KTRUIManager.instance.Exists()) KTRUIManager.instance.onScreenSizeChanged.Unsubscribe(HandleScreenSizeChanged);
    }

    void HandleScreenSizeChanged(KTRLayout layout) => PositionElement();
}
