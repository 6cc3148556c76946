using Gildrun.Ui;

namespace Gildrun.Screens;

/// <summary>The line of hints, and the room that it takes from the table.</summary>
public sealed class KTRHintsBannerElements : KTRMultiLayoutElementBase
{
    public Label hintLabel = null!;
    public float roomOverTable;
}
