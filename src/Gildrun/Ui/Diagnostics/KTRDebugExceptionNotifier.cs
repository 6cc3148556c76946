using Gildrun.Core;

namespace Gildrun.Ui;

/// <summary>Would show exceptions to those who test the game. In what players get it takes itself away at once.</summary>
public sealed class KTRDebugExceptionNotifier : KTRSingletonBehaviour<KTRDebugExceptionNotifier>
{
    public const string GAME_OBJECT_NAME = "DebugExceptionNotifier";

    public float timeToShow = 5;
    public int simultaneousExceptionsToDisplay = 6;
    public readonly KTREvent onExceptionClicked = new();

    public bool isEnabled { get; set; } = true;

    protected override void OnCreated()
    {
        if (!instance.Exists()) base.OnCreated();
        Object.Destroy();
    }
}
