using Game.Migrations;
using Game.StaticData;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Infrastructure.Versions;
using MemoryPack;

namespace Game.Saves;

public partial class PlayerSaveData
{
    static readonly Version oldest = new("0.0.1");

    /// A save without a hero is none.
    public static bool IsSavedDataValid(PlayerSaveData? save) => save?.playerData.characters.Count > 0;

    public static bool IsSavedDataVersionValid(PlayerSaveData save, string origin)
    {
        if (string.IsNullOrEmpty(save.version)) VududuzLogger.LogReportedError("Unexpected null or empty version!");
        else if (Version.TryParse(save.version, out var version) && version >= oldest) return true;
        BugsnagWrapper.Breadcrumb($"IsSavedDataVersionValid: Invalid version '{save.version}', origin: '{origin}'");
        return false;
    }

    /// Whether the game can be played from it: every hero is one that this program knows.
    public static bool ValidateSavedDataForState(PlayerSaveData? save)
    {
        if (save == null || !IsSavedDataVersionValid(save, "validate")) return false;
        var known = DataLoader.gamesStaticData.CharactersBaseData;
        if (save.playerData.characters.Find(hero => hero.level == 0 || !known.GetCharacterBaseById(hero.baseId).IsSupported) is not { } stranger) return true;
        BugsnagWrapper.Breadcrumb($"ValidateSavedDataForState: Invalid character with id: {stranger.baseId} and serialId: {stranger.serialId}");
        return false;
    }

    /// Only a newer program can play it, and no other may write it.
    public bool IsFromNewerVersion() => Version.TryParse(version, out var writer) && writer > AppVersion.Exact;

    /// Who leaves in the prologue has nothing to lose.
    public bool HasBegun() => playerData is not { didFinishIntroStage: false, playerXp: 0 };

    public bool HasMigrationToRun() => playerData.latestMigration < Enum.GetValues<MigrationId>().Max();

    /// False when the save cannot come to its present form.
    public bool PerformDataMigrationsIfNeeded()
    {
        if (HasMigrationToRun()) BugsnagWrapper.Breadcrumb($"Migrating from v{version} to v{AppVersion.Exact}");
        return new MigrationRunner(Migrations.Migrations.GetAllPermanentMigrations(), Migrations.Migrations.GetAllMigrations()).Run(this);
    }

    /// Brings it to its present form. False when the game cannot go on from it.
    public bool MakePlayable() => PerformDataMigrationsIfNeeded() && ValidateSavedDataForState(this);

    /// Whether that would succeed. Tried on a copy.
    public bool CanBePlayed() => MemoryPackSerializer.Deserialize<PlayerSaveData>(MemoryPackSerializer.Serialize(this))!.MakePlayable();
}
