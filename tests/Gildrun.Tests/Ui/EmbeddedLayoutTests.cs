/*
 * Gives a part two sets of elements and checks which one KTREmbeddedMultiLayoutUI shows for an
 * orientation. The sets are children of the part and are added before Init makes the choice.
 */
using Gildrun.Ui;
using static Gildrun.Ui.KTRLayout;

namespace Gildrun.Tests.Ui;

public sealed class EmbeddedLayoutTests
{
    [Theory]
    [InlineData(LayoutOrientations.Landscape, "wide")]
    [InlineData(LayoutOrientations.Portrait, "any")]
    public void The_last_element_set_that_fits_is_shown(LayoutOrientations orientation, string expected)
    {
        var part = SceneObject.ForInterface("Part");
        // The order decides: both sets fit a landscape window, and the later one wins. In portrait
        // "wide" does not fit, which leaves "any".
        Add("any", LayoutOrientations.Any);
        Add("wide", LayoutOrientations.Landscape);
        var controller = part.Add<Controller>();
        controller.Init(new(orientation: orientation), new());

        Assert.Equal(expected, controller.currentlyDisplayedElement.Name);
        Assert.Single(part.Children, static child => child.Active);

        void Add(string name, LayoutOrientations fits) =>
            SceneObject.ForInterface(name, part).Add<Elements>(elements => elements.layoutType = new(orientation: fits));
    }

    sealed class Elements : KTRMultiLayoutElementBase;

    sealed class Controller : KTREmbeddedMultiLayoutUI<Elements>;
}
