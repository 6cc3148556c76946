namespace Gildrun.Ui;

/// <summary>A menu whose sections stand side by side in wide windows.</summary>
public sealed class TwoColumnListViewController : KTRListViewController
{
    protected override IReadOnlyList<Template<KTRListViewElements>> layoutPrefabs => [ListView.Any, ListView.TwoColumns];
}
