/*
 * Sends one snapshot of the save to the cloud storage, together with the battle if there is one.
 * Upload takes the snapshot first and then runs both uploads side by side. A failed upload of the
 * save reaches the caller, while a failed battle is only logged.
 */
using Game.Battles.Flow;
using Game.Battles.Hud;
using Game.Cloud;
using Game.CloudSaves;
using Game.Identity;
using Game.Saves;
using Game.Saves.Files;
using Infrastructure.Json;
using Infrastructure.Logging;
using Infrastructure.Waiting;

namespace Game.Support;

/// Uploads the player's save and his current battle to the cloud storage, so that customer support can examine a problem. Does nothing without a connection.
sealed class SupportFileUploader(ArenaManager arena, IFirebaseManager backend, IDataFileSaver saver, SaveFileStore fileStore, IFrameScheduler frameScheduler)
{
    const string META_DATA_STAGE_TITLE_KEY = "stage_title", META_DATA_DIFFICULTY_KEY = "difficulty", BattleEntry = "battle.json";

    IFirebaseStorageManager Storage => backend.StorageManager;

    public async Task Upload(BattleEngine? battle)
    {
        // Without a snapshot nothing is sent, not even the battle, whose metadata is based on that
        // of the save.
        if (!arena.allowOnlineInteractions || await saver.GetUploadSnapshot(frameScheduler) is not { } save) return;
        await Task.WhenAll(UploadSupportFile(save), battle is null ? Task.CompletedTask : UploadBattleSaveFile(battle, save));
    }

    async Task UploadSupportFile(SaveFileData save)
    {
        await Storage.UploadSupportSaveFile(save.bytes, save.metaData);
        if (fileStore.ReadMigrationBackup() is { } older) await Storage.UploadMigrationBackupSaveFile(older);
    }

    async Task UploadBattleSaveFile(BattleEngine battle, SaveFileData save)
    {
        try
        {
            // The metadata is copied, because the upload of the save uses the same dictionary at
            // the same time and must not get the battle's entries.
            await Storage.UploadBattleSaveFile(JsonZipper.ZipJsonString(battle.SaveBattle(), BattleEntry), new Dictionary<string, string>(save.metaData)
            {
                [META_DATA_STAGE_TITLE_KEY] = BattleUIListener.GetStageTitle(battle.BattleInfo),
                [META_DATA_DIFFICULTY_KEY] = $"{battle.BattleInfo.difficulty}",
            });
        }
        catch (Exception e) { VududuzLogger.LogReportedError($"Failed to create battle save {e.Message}\n\n{e.StackTrace}"); }
    }
}
