using Gildrun.Ui;

namespace Gildrun.Screens;

// What stands around the table for as long as the game runs, behind all views.
public sealed partial class UIManager
{
    public KTRHeaderController inGameHeader = null!;

    void CreateHud() => AddToHud(ref inGameHeader);

    // Once, also when the first update fails and begins anew.
    void AddToHud<T>(ref T piece) where T : Component, KTRIMultiLayoutUI, KTRIPersistentUI, new()
    {
        if (piece.Exists()) return;

        piece = InstantiateMultiLayoutUI<T>();
        piece.Object.MoveFirst();
        AddPersistentView(piece);
    }

    protected override void FitHud() => inGameHeader.HandleScreenSizeChanged(currentLayout);
}
