using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Progression;
using Gildrun.Services;
using static Gildrun.Core.KTRLogicOperatorBase<int>;

namespace Gildrun.Tests.Progression;

public sealed class AchievementTests : IDisposable
{
    sealed class Platform : KTRSocialPlatform
    {
        public readonly List<double> Reported = [];
        string? user;

        public override string? localUser => user;

        public override void Authenticate(Action<bool, string?> callback, bool silent)
        {
            user = "Ada";
            callback(true, null);
        }

        /// <summary>
        /// The id must be the one GetFormattediOSID gives, so that goal and achievement find each
        /// other.
        /// </summary>
        public override void LoadAchievements(Action<IReadOnlyList<PlatformAchievement>> callback) => callback([new Achievement("first", this)]);
        public override PlatformAchievement CreateAchievement(string id) => new Achievement(id, this);
    }

    sealed class Achievement(string id, Platform platform) : PlatformAchievement(id)
    {
        /// <summary>
        /// The percentage has been set by the time this is called; here it is only noted down.
        /// </summary>
        public override void ReportProgress()
        {
            lastReportedDate = KTRDateTime.Now;
            platform.Reported.Add(percentCompleted);
        }
    }

    sealed class Achievements : KTRSocialAchievementManager
    {
        protected override IReadOnlyList<KTRSocialAchievement> socialAchievements { get; } =
        [
            new(1, LocKey.Game.GOAL_EXPERT_01, new GildrunGoalStatDrawsCount
            {
                isProgressive = true, backingLogicalOp = new() { logicOp = LogicalOperators.GreaterThanOrEqual, storedRhs = 4 },
            }),
        ];

        protected override string GetFormattediOSID(string goalID) => "first";
    }

    readonly string parameters = Path.Combine(Folders.Data, "parameters.json");

    /// <summary>
    /// Four draws are the goal, so each is worth 25 percent. With the login switched off, signing
    /// in fails and nothing is reported.
    /// </summary>
    [Theory]
    [InlineData(true, new[] { 25.0, 50, 75, 100 })]
    [InlineData(false, new double[0])]
    public void Whoever_has_signed_in_gets_what_they_reach(bool isSwitchedOn, double[] reported)
    {
        // Written before the stage is made, as the game reads its parameters from there.
        File.WriteAllText(parameters, $$"""{"GPGLoginEnabled": {{(isSwitchedOn ? "true" : "false")}}}""");
        using var stage = new GameStage(320, 200);
        var platform = new Platform();
        var manager = new SceneObject("Achievements").Add<Achievements>(made => made.currentPlatform = platform);
        manager.LoadMyData(new KTRDictionaryStorage());
        manager.DoFirstUpdate();
        // Null would mean that the callback was never called, which is not the same as a refusal.
        bool? isSignedIn = null;
        manager.AuthenticateUser((success, _) => isSignedIn = success, silent: true);
        Assert.Equal(isSwitchedOn, isSignedIn);

        stage.FinishDeal();
        // Five draws for a goal of four: after 100 percent, the fifth must not report again.
        for (var i = 0; i < 5; i++) GameManager.instance.gameLogic.HandleMoveMade(new(0, 0, 0, 0, (int)GameLogic.MoveType.Draw, isUndo: false));
        Assert.Equal(reported, platform.Reported);
    }

    public void Dispose() => File.Delete(parameters);
}
