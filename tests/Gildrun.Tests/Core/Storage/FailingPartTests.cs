/*
 * Checks that one part of a game failing to load or save harms neither its own earlier data nor
 * the other parts. A small game with two parts, Shaky and Sound, goes through save, failing load,
 * failing save and a load without failures. Save and Load pass through the real game manager and
 * storage manager, which the GameStage sets up and Dispose takes down.
 */
using Gildrun.Core;
using static Gildrun.Core.KTRGameManagerBase.CloudSaveType;

namespace Gildrun.Tests.Core.Storage;

public sealed class FailingPartTests : IDisposable
{
    readonly GameStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void A_part_that_fails_keeps_what_was_saved_and_costs_the_others_nothing(bool failsToLoad, bool failsToSave)
    {
        var game = new SceneObject("Game of two parts").Add<GameOfTwoParts>();
        (game.Shaky.Value, game.Sound.Value, game.Sound.Deal) = (7, 7, "dealt");
        Save(game);

        (game.Shaky.FailsToLoad, game.Shaky.FailsToSave) = (failsToLoad, failsToSave);
        (game.Shaky.Value, game.Sound.Value) = (0, 0);
        Load(game);
        Assert.Equal((7, "dealt"), (game.Sound.Value, game.Sound.Deal));
        (game.Shaky.Value, game.Sound.Value, game.Sound.Deal) = (0, 8, null);
        // Shaky holds 0 now, either because its load failed or because the test set it. Neither
        // case may replace the stored 7, whereas Sound's 8 must be stored.
        Save(game);

        (game.Shaky.FailsToLoad, game.Shaky.FailsToSave) = (false, false);
        Load(game);
        Assert.Equal((7, 8), (game.Shaky.Value, game.Sound.Value));
        // Keeping old entries is for the failing part only; Sound's null must remove "dealt".
        Assert.Null(game.Sound.Deal);
        // Once it has loaded without failing, the part must be able to save again.
        game.Shaky.Value = 9;
        Save(game);
        Load(game);
        Assert.Equal(9, game.Shaky.Value);
    }

    /// <summary>
    /// Both rules are switched off because the saves follow each other at once.
    /// </summary>
    static void Save(GameOfTwoParts game) => game.SavePreferences(DontSave, ignoreMinTimeBetweenSavesRule: true, ignoreInitializedRule: true);

    static void Load(GameOfTwoParts game) =>
        game.LoadMyData(KTRStorageManager.instance.GetAndReloadStorageReader(KTRUtil.GetPersistentDataPath()));

    sealed class GameOfTwoParts : KTRGameManagerBase
    {
        public readonly Part Shaky = new("shaky");
        public readonly Part Sound = new("sound");

        public override KTRUserSettings baseSettings { get; } = new();

        /// <summary>
        /// Shaky comes first, so its exception falls before Sound has had its turn.
        /// </summary>
        protected internal override IEnumerable<KTRISaveable?> KeptParts => [Shaky, Sound];

        protected override void OnCreated() { }
    }

    sealed class Part(string key) : KTRISaveable
    {
        public int Value;
        public string? Deal;
        public bool FailsToLoad;
        public bool FailsToSave;

        public void SaveMyData(KTRIStorageWriter writer)
        {
            writer.SetInt(key, Value);
            // Thrown between the two writes, so the part leaves a half-written state that must not
            // be kept.
            if (FailsToSave) throw new InvalidOperationException();
            writer.SetString(key + " deal", Deal);
        }

        public void LoadMyData(KTRIStorageReader reader)
        {
            if (FailsToLoad) throw new InvalidOperationException();
            Value = reader.GetInt(key, 0);
            Deal = reader.GetString(key + " deal", null);
        }
    }
}
