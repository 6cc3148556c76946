/*
 * Goes through what players can ask about their data: a copy, deletion, withdrawal of consent and
 * the Californian opt-out. Start opens a stage in a given country with consent already in place.
 * The tests then enter through UIManager's doors, as the menus would, and Confirm, Await and Close
 * work the screens that follow. Files are checked in a temporary Documents folder and in
 * Folders.Data, and some tests put their own answers in place of the privacy server's.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Online;
using Gildrun.Platform;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Tests.Online;

public sealed class YourDataTests : IDisposable
{
    /// <summary>
    /// Read before the constructor's body changes Folders.Documents, so it holds the folder that
    /// Dispose puts back.
    /// </summary>
    readonly string documents = Folders.Documents;

    public YourDataTests() => Folders.Documents = Directory.CreateTempSubdirectory("gildrun-documents").FullName;

    public void Dispose()
    {
        Directory.Delete(Folders.Documents, recursive: true);
        Folders.Documents = documents;
        // The designation is static and still that of the test's country, so it is worked out anew
        // for whoever comes next.
        KTRUserDataRightsFlags.SetUserDataRightsDesignationBasedOnLocale();
    }

    [Fact]
    public void A_copy_is_made_anew_each_time_with_all_that_is_saved_in_plain_text()
    {
        using var stage = Start("DE");
        // The card back is the player's own photo. It has to be in the copy next to the settings.
        File.WriteAllText(KTRCustomCardBackDefinition.GetCustomCardBackFilePath(), "A photo");
        UIManager.instance.doors.dataCopy!();
        Confirm(stage, "COPY");
        var code = Await<KTRUserDataRightsRequestStatusController>(stage).currentlyDisplayedElement.claimCodeText.Text;
        var folder = Path.Combine(Folders.Documents, code);
        Assert.Contains("Handedness = 1\n", File.ReadAllText(Path.Combine(folder, "progress.txt")));
        KTRUserDataRightsManager.instance.GoToPortabilityResultsWebSite();
        // The link that the game opens is a file on this machine, the index of the copy.
        Assert.Contains("CustomBack.png", File.ReadAllText(stage.Host.OpenedLink!.LocalPath));
        Close(stage);

        // Nothing is saved by hand after this change. The second copy must still show -1 where the
        // first had 1.
        GameManager.instance.SetRightHandMode(false);
        File.Delete(KTRCustomCardBackDefinition.GetCustomCardBackFilePath());
        UIManager.instance.doors.dataCopy!();
        // The second time no word has to be typed, and the same code comes back, so the same
        // folder is written again.
        Assert.Equal(code, Await<KTRUserDataRightsRequestStatusController>(stage).currentlyDisplayedElement.claimCodeText.Text);
        Assert.Contains("Handedness = -1\n", File.ReadAllText(Path.Combine(folder, "progress.txt")));
        // The player may have no other any more.
        Assert.True(File.Exists(Path.Combine(folder, "CustomBack.png")));
        // The old photo stays in the folder, but the index lists just what this copy holds.
        Assert.DoesNotContain("CustomBack.png", File.ReadAllText(Path.Combine(folder, "index.html")));
    }

    [Theory]
    [InlineData("delete")]
    [InlineData("withdraw")]
    public void What_the_player_deletes_does_not_come_back_when_the_game_closes_and_what_is_not_the_games_stays(string word)
    {
        var events = Path.Combine(Folders.Data, "events");
        // Files of the player's that sit in the game's folders or have names much like its own.
        // Deletion may not go by folder or by a rough match of the name.
        string[] others = [.. new[] { "shared/letter.txt", "xpromo/photo.jpg", "dlc/images/photo.jpg", "My CardAtlas 2x3.png" }.Select(static name => Path.Combine(Folders.Data, name))];
        var configuration = Path.Combine(Folders.Data, "configuration.json");
        var photos = Directory.CreateDirectory(Path.Combine(Folders.Documents, "photos"));
        var link = Path.Combine(Folders.Data, "xpromo/images");
        using (var stage = Start("DE", "--events", events))
        {
            stage.FinishDeal();
            // Makes sure there is a saved game to delete. Otherwise the checks below would pass
            // with nothing done.
            GameManager.instance.SavePreferences(KTRGameManagerBase.CloudSaveType.DontSave, ignoreMinTimeBetweenSavesRule: true);
            SharedPreferences.Set(SharedPreferences.Default, "agreed", true);
            foreach (var other in others)
            {
                Directory.CreateDirectory(Path.GetDirectoryName(other)!);
                File.WriteAllText(other, "Dear diary");
            }
            File.WriteAllText(configuration, "{}");
            // The link needs the folder xpromo, which the loop above has made. The photo written
            // through it really lies in Documents, so a deletion that follows links would take it
            // away.
            Directory.CreateSymbolicLink(link, photos.FullName);
            File.WriteAllText(Path.Combine(link, "photo.jpg"), "A photo");
            File.WriteAllText(KTRCustomCardBackDefinition.GetCustomCardBackFilePath(), "A photo");

            (word == "delete" ? UIManager.instance.doors.dataDeletion! : UIManager.instance.doors.consentRevocation!)();
            Await<KTRMessageBoxController>(stage).currentlyDisplayedElement.button2.OnPointerClick(new());
            Confirm(stage, word);
            Await<KTRUserDataRightsRevokedController>(stage);
            Assert.False(KTRPlayerPrefs.DoesPlayerPrefsDataExist(Folders.Data));

            // Neither the back button, nor a minute of play, nor a log entry may lead away from
            // this screen or write anything again.
            UIManager.instance.OnAndroidBackButtonPressed();
            stage.RunFor(60);
            KTRLogger.LogToCrashReporter("Still here");
            Assert.IsType<KTRUserDataRightsRevokedController>(UIManager.instance.GetTopmostUI());
            // The game must run through its regular end, because that is where it would save once
            // more what was just deleted.
            App.Quit();
            stage.Loop.Run();
        }

        Assert.DoesNotContain(KeptFiles.All, static file => File.Exists(file.Path));
        Assert.False(File.Exists(events) || File.Exists(configuration));
        Assert.All(others, static other => Assert.Equal("Dear diary", File.ReadAllText(other)));
        Assert.Single(photos.GetFiles());
        // Removes the link alone. The photos behind it go with the Documents folder in Dispose.
        Directory.Delete(link);
        foreach (var other in others) File.Delete(other);
        // Drops what is still in memory, so that the next game starts from what is on the disk.
        Preferences.Reload();
        using var next = new GameStage(isNewPlayer: false);
        Assert.True(GameManager.instance.isFreshInstall);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("<html>Welcome to our hotel</html>")]
    public void A_server_that_fails_costs_nothing_and_is_told_of_once(string? answer)
    {
        using var stage = Start("JP");
        // Just the request for the copy fails, by no answer or by a foreign page. All else is
        // answered as usual.
        InnerServers.Open("privacy.invalid", question => question.AbsolutePath == "/copy" ? answer : new PrivacyServer(Folders.Documents).Answer(question));
        UIManager.instance.doors.dataCopy!();
        Confirm(stage, "copy");
        Await<KTRMessageBoxController>(stage);
        Close(stage);
        // With one message closed, no second one may lie beneath it, and the loading indicator
        // must not go on waiting.
        Assert.Null(UIManager.instance.GetTopmostUI());
        Assert.False(KTRUIManager.instance.loadingIndicator.IsWaiting);
    }

    [Fact]
    public void The_service_learns_what_a_Californian_wants()
    {
        using var stage = Start("US");
        var asked = "";
        InnerServers.Open("privacy.invalid", question =>
        {
            if (question.AbsolutePath == "/consent") asked = question.Query;
            return new PrivacyServer(Folders.Documents).Answer(question);
        });
        // Opting in first makes the later opt-out a real change.
        KTRUserDataRightsFlags.CCPA_UserOptIn();

        UIManager.instance.doors.californiaRights!();
        var rights = Await<KTRUserDataRightsOptOutController>(stage).currentlyDisplayedElement;
        rights.optOutButton.IsOn = true;
        // The switch alone changes nothing. The choice is stored and sent when the player presses
        // done.
        Assert.False(KTRUserDataRightsFlags.CCPA_HasUserOptedOut());
        rights.doneButton.OnPointerClick(new());
        stage.RunUntil(() => asked != "");
        Assert.Equal("?c=US&r=CCPA&optOut=true", asked);
        Assert.True(KTRUserDataRightsFlags.CCPA_HasUserOptedOut());
    }

    [Fact]
    public void Every_language_has_words_that_can_be_typed_also_in_its_capitals()
    {
        using var stage = new GameStage();
        foreach (var code in KTRLocalization.GetSupportedLanguageCodes())
        {
            // Disposed at the end of each round, so one language doesn't reach into the next.
            using var _ = new Language(code);
            foreach (var key in (LocKey.KTR[])[
                LocKey.KTR.GDPR_CCPA_CONFIRMATION_PORTABILITY_CODE, LocKey.KTR.GDPR_CONFIRMATION_RTBF_CODE, LocKey.KTR.GDPR_SETTINGS_REVOKE_CONSENT])
            {
                var word = KTRLocalization.Get(key);
                var controller = UIManager.instance.InstantiateMultiLayoutUI<KTRUserDataRightsConfirmationController>();
                controller.SetTexts("", "", word);
                var question = controller.GetInstancedLayouts()[0];
                // Capitals follow the language's own rules; in Turkish, for one, i becomes İ. The
                // comparison has to accept these too.
                question.confirmationInputField.Text = word.ToUpper(KTRLocalization.currentCulture);
                // Code and word are compared with themselves just to show up in the message when
                // the third part fails. That part also asks that the word fits into the field.
                Assert.Equal((code, word, true), (code, word, question.confirmCopyButton.Interactable && word.Length <= question.confirmationInputField.Limit));
                controller.Object.Destroy();
            }
        }
    }

    /// <summary>The loading screen has gone, and the player had agreed before.</summary>
    static GameStage Start(string country, params string[] arguments)
    {
        var stage = new GameStage(arguments: ["--country", country, .. arguments]);
        KTRUserDataRightsFlags.SetUserDataRightsDesignationBasedOnLocale();
        // Approval comes before the authentication, and the wait ends when the consent has also
        // been acknowledged. Tests that start here meet no question about consent.
        KTRUserDataRightsFlags.UserConsentApproved();
        GameManager.instance.AuthenticateUserIfScheduled();
        stage.RunUntil(KTRUserDataRightsFlags.HasUserConsentBeenAcknowledged);
        return stage;
    }

    /// <summary>
    /// Waits until a screen of this kind is on top, then gives it a little more time before it is
    /// used.
    /// </summary>
    static T Await<T>(GameStage stage) where T : class
    {
        stage.RunUntil(static () => UIManager.instance.GetTopmostUI() is T);
        stage.RunFor(1);
        return (T)UIManager.instance.GetTopmostUI()!;
    }

    static void Confirm(GameStage stage, string word)
    {
        var question = Await<KTRUserDataRightsConfirmationController>(stage).currentlyDisplayedElement;
        // A wrong word must leave both buttons locked.
        question.confirmationInputField.Text = "no";
        Assert.False(question.confirmCopyButton.Interactable || question.confirmDeleteButton.Interactable);
        // Spaces don't count: "COPY" is typed as " CO PY" and still accepted. One screen serves
        // both copying and deleting, so the button that is showing gets pressed.
        question.confirmationInputField.Text = $" {word.Insert(2, " ")}";
        (question.confirmCopyButton.Object.Active ? question.confirmCopyButton : question.confirmDeleteButton).OnPointerClick(new());
    }

    static void Close(GameStage stage)
    {
        // With any other screen on top nothing is closed, and only time passes.
        switch (UIManager.instance.GetTopmostUI())
        {
            case KTRUserDataRightsRequestStatusController status: status.Dismiss(); break;
            case KTRMessageBoxController box: box.Dismiss(); break;
        }
        stage.RunFor(1);
    }
}
