/*
 * Asks for a nickname in a message box and keeps asking until the server accepts one or the player
 * cancels. OK runs Update, which checks the text locally and sends it through KTRNickname; the
 * answer comes back to Take, which closes the box or shows the reason from WhyNot.
 */
using Gildrun.CardGame;
using Gildrun.Game;
using Gildrun.Progression;
using Gildrun.Services;

namespace Gildrun.Screens;

// The name under which the player stands on leaderboards.
public sealed partial class UIManager
{
    /// <summary>Lets the player choose a name, until the server has accepted one.</summary>
    public void ShowNicknameUpdate(Action? onUpdated = null, LocKey.KTR reason = LocKey.KTR.NAME_PROMPT_DESCRIPTION, Action? onCancelled = null)
    {
        var player = GameManager.instance.nicknameManager;
        var box = CreateMessageBox();
        // OK must leave the box open, because the answer comes later and an error needs the box to
        // appear in.
        box.SetTitle(LocKey.KTR.EDIT_NAME)
            .SetMainText(reason)
            .SetButton1(LocKey.KTR.CANCEL, onCancelled)
            .SetButton2(LocKey.KTR.OK, Update)
            .SetDismissOnButton2Click(false);
        box.SetInputField(TextKind.Any, _ => box.SetInputErrorText(null)).SetInputFieldHint(LocKey.KTR.NAME_PROMPT_TEXTFIELD_PLACEHOLDER);
        if (player.HasValidNickname()) box.SetInputFieldText(player.nickname);
        box.SetInputErrorText(null);
        box.Show();

        void Update()
        {
            var name = KTRWinDealLeaderboardEntry.GetSanitizedNicknameString(box.GetInputFieldText()).Trim();
            // The placeholder "." is refused here without asking the server: empty text gets the
            // no-text message, "." the one asking for another name.
            if (KTRNickname.HasValidNickname(name)) player.AttemptNicknameUpdate(name, WaitFor<KTRNicknameAnswer>(Take));
            else box.SetInputErrorText(KTRLocalization.Get(name == "" ? LocKey.KTR.NO_TEXT_INVALID_ENTRY_MESSAGE : LocKey.KTR.SELECT_ANOTHER_NICKNAME_MESSAGE));
        }

        void Take(KTRNicknameAnswer answer)
        {
            if (answer != KTRNicknameAnswer.Accepted)
            {
                box.SetInputErrorText(KTRLocalization.Get(WhyNot(answer)));
                return;
            }
            // AttemptNicknameUpdate has stored the name before it answers, so onUpdated can
            // already read it.
            box.Dismiss();
            onUpdated?.Invoke();
        }
    }

    /// <summary>
    /// Accepted does not get here, since Take handles it first; the last case serves Refused.
    /// </summary>
    static LocKey.KTR WhyNot(KTRNicknameAnswer answer) => answer switch
    {
        KTRNicknameAnswer.Taken => LocKey.KTR.DUPLICATE_NICKNAME_MESSAGE,
        KTRNicknameAnswer.None => LocKey.KTR.NO_INTERNET_ERROR_MESSAGE,
        _ => LocKey.KTR.SERVER_ERROR_MESSAGE,
    };
}
