using Gildrun.Ui.Kit;

namespace Gildrun.Events;

static class GardenHeaderView
{
    public static readonly Template<KTRRoyalGardenScreenHeaderElements> Landscape = Template.For<KTRRoyalGardenScreenHeaderElements>("Garden, wide", static header =>
    {
        (header.isCovering, header.presentationParams) = (true, Presentations.Cover);
        header.exitButton = header.Object.AddPinnedButton(Icons.Back, new(0, 1), new(Panels.CloseInset, -Panels.CloseInset));
    });
}
