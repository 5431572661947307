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

    /// True if the save contains characters, as every valid save does.
    public static bool IsSavedDataValid(PlayerSaveData? save) => save?.playerData.characters.Count > 0;

    public static bool IsSavedDataVersionValid(PlayerSaveData save, string origin)
    {
        if (string.IsNullOrEmpty(save.version)) VududuzLogger.LogReportedError("Unexpected null or empty version!");
        else if (Version.TryParse(save.version, out var version) && version >= oldest) return true;
        BugsnagWrapper.Breadcrumb($"IsSavedDataVersionValid: Invalid version '{save.version}', origin: '{origin}'");
        return false;
    }

    /// True if the game can continue with this save: its version is supported and all its characters are known.
    public static bool ValidateSavedDataForState(PlayerSaveData? save)
    {
        if (save == null || !IsSavedDataVersionValid(save, "validate")) return false;
        var known = DataLoader.gamesStaticData.CharactersBaseData;
        if (save.playerData.characters.Find(hero => hero.level == 0 || !known.GetCharacterBaseById(hero.baseId).IsSupported) is not { } unknownHero)
            return true;
        BugsnagWrapper.Breadcrumb($"ValidateSavedDataForState: Invalid character with id: {unknownHero.baseId} and serialId: {unknownHero.serialId}");
        return false;
    }

    /// True if a newer version of the game has written the save. This version must neither load nor overwrite it.
    public bool IsFromNewerVersion() => Version.TryParse(version, out var savedVersion) && savedVersion > AppVersion.Exact;

    /// False during the prologue, when there is no progress yet that could be lost.
    public bool HasBegun() => playerData is not { didFinishIntroStage: false, playerXp: 0 };

    public bool HasMigrationToRun() => playerData.latestMigration < Enum.GetValues<MigrationId>().Max();

    /// Migrates the save to the current format. False if that fails.
    public bool PerformDataMigrationsIfNeeded()
    {
        if (HasMigrationToRun()) BugsnagWrapper.Breadcrumb($"Migrating from v{version} to v{AppVersion.Exact}");
        return new MigrationRunner(Migrations.Migrations.GetAllPermanentMigrations(), Migrations.Migrations.GetAllMigrations()).Run(this);
    }

    /// Migrates the save to the current format. False if the game can't continue with it.
    public bool MakePlayable() => PerformDataMigrationsIfNeeded() && ValidateSavedDataForState(this);

    /// True if the game can continue with this save. Only migrates a copy of it.
    public bool CanBePlayed() => MemoryPackSerializer.Deserialize<PlayerSaveData>(MemoryPackSerializer.Serialize(this))!.MakePlayable();
}
