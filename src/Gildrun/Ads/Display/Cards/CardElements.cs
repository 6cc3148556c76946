using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Ads;

/// <summary>What every card has: a picture that fills the window, and a cross.</summary>
public abstract class CardElements : KTRMultiLayoutElementBase
{
    public Picture ground = null!;
    public KTRTMPButton closeButton = null!;

    /// <summary>Makes the card, once. What is added to it stands in the middle, one below the other.</summary>
    public SceneObject AddCard(float width = Style.MessageWidth)
    {
        (isCovering, presentationParams) = (true, Presentations.Cover);
        ground = Object.AddCover("Ground", null);
        // Nothing behind may be clicked.
        (ground.IsCropped, ground.TakesHits) = (true, true);
        var frame = SceneObject.ForInterface("Frame", Object);
        frame.Rect.Fill();
        frame.StandInColumn(0, ChildAlignment.MiddleCenter).Padding = new(Style.ScreenMargin);
        var middle = frame.AddElement("Middle", made =>
        {
            made.Add<LayoutElement>(size => (size.MinWidth, size.PreferredWidth, size.FlexibleWidth) = (0, width, 0));
            made.StandInColumn(Style.Gap);
        });
        closeButton = Object.AddCornerButton(Icons.Close);
        return middle;
    }
}
