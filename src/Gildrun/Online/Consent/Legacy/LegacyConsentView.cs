using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Online;

/// <summary>The name of the game over a panel. Upright windows have its answers one below the other.</summary>
static class LegacyConsentView
{
    const float UprightWidth = 1760, WideWidth = 1900;
    const float LogoWidth = 1000, LogoHeight = 252;

    /// <param name="isOnTop">A smaller panel over the other one, which gets dark.</param>
    public static Template<T> For<T>(bool isUpright, bool isOnTop) where T : KTRUserDataRightsConsentPopupController, new() => Template.For<T>("Earlier consent", popup =>
    {
        popup.Rect.Fill();
        popup.Object.Active = false;
        if (isOnTop) popup.Object.AddCover("Dark", sprite: null).Color = Style.Dim;
        popup.Object.StandInColumn(Style.Wide, ChildAlignment.MiddleCenter).Padding = new(Style.ScreenMargin);
        popup.welcome = popup.Object.AddPicture(Resources.Load<Sprite>(LoadingCoverView.Logo), LogoWidth, LogoHeight).Object;
        popup.welcome.Active = !isOnTop;
        ConsentPopupView.AddPanelTo(popup, isOnTop ? Style.MessageWidth : isUpright ? UprightWidth : WideWidth, answersStandInColumn: isUpright);
    });
}
