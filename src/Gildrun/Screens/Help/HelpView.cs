/*
 * Puts together the guide that FTUEHelpController shows, five pages that each join a drawing from
 * HelpPictures with a title and a text.
 */
using Gildrun.Game;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

/// <summary>Each page is a picture of the table, a title and some sentences.</summary>
static class HelpView
{
    const float PageHeight = 960;

    /// <summary>
    /// The text of the third page takes the number of passes through the stock from the game's
    /// logic, so GameManager.instance and its gameLogic must exist when this is built.
    /// </summary>
    public static readonly Template<KTRPaginatedPopupElements> Any = Template.For<KTRPaginatedPopupElements>("How to play", static help =>
        PaginatedPopupView.Build(help, LocKey.KTR.HOW_TO_PLAY, PageHeight, HelpPictures.Height,
            Page(LocKey.Game.HOW_TO_PLAY_1_TITLE, HelpPictures.DrawFreeCards, LocKey.Game.HOW_TO_PLAY_1_BODY),
            Page(LocKey.Game.HOW_TO_PLAY_2_TITLE, HelpPictures.DrawPairs, LocKey.Game.HOW_TO_PLAY_2_BODY),
            Page(LocKey.Game.HOW_TO_PLAY_3_TITLE, HelpPictures.DrawStock, KTRLocalization.Get(LocKey.Game.HOW_TO_PLAY_3_BODY, GameManager.instance.gameLogic.PassesThroughStock)),
            Page(LocKey.Game.HOW_TO_PLAY_4_TITLE, HelpPictures.DrawScore, LocKey.Game.HOW_TO_PLAY_4_BODY),
            Page(LocKey.Game.HOW_TO_PLAY_5_TITLE, HelpPictures.DrawHelpers, LocKey.Game.HOW_TO_PLAY_5_BODY)));

    /// <summary>
    /// Gives every page the same picture height that Build receives, so the two can't drift apart.
    /// </summary>
    static Action<SceneObject> Page(Wording title, Action<SceneObject> draw, Wording body) => PaginatedPopupView.Page(HelpPictures.Height, draw, body, title);
}
