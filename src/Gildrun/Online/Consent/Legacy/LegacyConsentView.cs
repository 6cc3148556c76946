using Gildrun.Ui.Kit;

namespace Gildrun.Online;

/// <summary>The name of the game, and below it the panel of <see cref="ConsentPopupView"/>.</summary>
static class LegacyConsentView
{
    /// <param name="isOnTop">A smaller panel over another one, which gets dark.</param>
    public static Template<T> For<T>(bool isOnTop) where T : KTRUserDataRightsConsentPopupController, new() => Template.For<T>("Earlier consent", popup =>
    {
        popup.Rect.Fill();
        popup.Object.Active = false;
        if (isOnTop) popup.Object.AddCover("Dark", sprite: null).Color = Style.Dim;
        popup.Object.StandInColumn(Style.Wide, ChildAlignment.MiddleCenter).Padding = new(Style.ScreenMargin);
        popup.welcome = ConsentPopupView.AddLogo(popup.Object);
        popup.welcome.Active = !isOnTop;
        ConsentPopupView.AddPanelTo(popup, isOnTop ? Style.MessageWidth : ConsentPopupView.PanelWidth);
    });
}
