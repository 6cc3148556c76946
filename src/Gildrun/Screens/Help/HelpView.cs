using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

/// <summary>Each page is a picture of the table, a title and some sentences.</summary>
static class HelpView
{
    const float PageHeight = 960;

    public static readonly Template<KTRPaginatedPopupElements> Any = Template.For<KTRPaginatedPopupElements>("How to play", static help =>
    {
        PaginatedPopupView.Build(help, PageHeight,
            Page(LocKey.Game.HOW_TO_PLAY_1_TITLE, HelpPictures.DrawFreeCards, LocKey.Game.HOW_TO_PLAY_1_BODY),
            Page(LocKey.Game.HOW_TO_PLAY_2_TITLE, HelpPictures.DrawPairs, LocKey.Game.HOW_TO_PLAY_2_BODY),
            Page(LocKey.Game.HOW_TO_PLAY_3_TITLE, HelpPictures.DrawStock, LocKey.Game.HOW_TO_PLAY_3_BODY),
            Page(LocKey.Game.HOW_TO_PLAY_4_TITLE, HelpPictures.DrawScore, LocKey.Game.HOW_TO_PLAY_4_BODY),
            Page(LocKey.Game.HOW_TO_PLAY_5_TITLE, HelpPictures.DrawHelpers, LocKey.Game.HOW_TO_PLAY_5_BODY));
        help.title.Text = KTRLocalization.Get(LocKey.KTR.HOW_TO_PLAY);
    });

    static Action<SceneObject> Page(Wording title, Action<SceneObject> draw, Wording body) => page =>
    {
        page.Get<LineGroup>()!.Alignment = ChildAlignment.UpperCenter;
        page.AddElement("Table", table =>
        {
            table.TakeSize(0, HelpPictures.Height).FlexibleWidth = 1;
            table.Add<Picture>(static felt => (felt.Sprite, felt.TakesHits) = (Frames.Felt, false));
            draw(table);
        });
        page.AddText(Style.SectionText with { Align = TextAlign.Center }, title, Style.GoldInk);
        page.AddBody(body);
    };
}
