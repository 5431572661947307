/*
 * Sends the heroes and the dragon that have the arena status to the arena manager, and keeps the
 * build number of the last valid upload in the saved data. A status change clears that number,
 * then schedules an upload or starts one at once. The fields `waiting` and `uploads` tell a
 * finished upload whether it is still the latest.
 */
using Game.Arena;
using Game.Campaign;
using Game.Characters;
using Game.PartySelection;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Versions;

namespace Game.Players;

/// Uploads the arena's defense party when it has changed. Changes within two minutes are combined.
public sealed class PlayerAssignmentManager(ILocalPlayerProvider players, IRuzOriManager arena, IEventScheduler scheduler, ITimeProvider clock)
    : IPlayerAssignmentManager
{
    static readonly TimeSpan delay = TimeSpan.FromSeconds(120);
    long? waiting;
    int uploads;

    public void UpdateAssignmentStatusIfNeeded(CharacterWorldStatus status, bool shouldUpdateImmediately)
    {
        if (status != CharacterWorldStatus.RuzOriArena || players.LocalPlayer is not { } player) return;
        player.data.ruzOriSaveData.defensePartyBuildNumber = "";
        // An upload that is already scheduled is kept, so the delay runs from the first change:
        // changes at 0 and 90 seconds are both sent at 120.
        if (!shouldUpdateImmediately) waiting ??= scheduler.Schedule(new(clock.Now + delay, () => _ = Upload(player)));
        else
        {
            // Otherwise the scheduled upload would still run later and send the party again.
            if (waiting is { } late) scheduler.Remove(late);
            _ = Upload(player);
        }
    }

    public Task<bool> UploadDefenseParty() => players.LocalPlayer is { } player ? Upload(player) : Task.FromResult(false);

    async Task<bool> Upload(IPlayer player)
    {
        // Cleared before the first await, so that a change during the upload can schedule another
        // one.
        waiting = null;
        var upload = ++uploads;
        var party = player.data.GetSagaProgressData(SagaDifficulty.Normal)
            .keyToSagaMapPartySerialIdsList.Find(party => party.Key == PermanentPartyKeys.ARENA_DEFENCE);
        // Without a saved defense party the sort keys are null, and the stable sort keeps the
        // order of AllCharacters.
        var heroes = player.AllCharacters.Where(Defends).OrderBy(hero => party?.Assignments.Find(assignment => assignment.serialId == hero.SerialId).position)
            .ToList();
        try
        {
            if (!await arena.SetDefenseParty(heroes, player.AllDragons.FirstOrDefault(Defends))) return false;
            // If upload 1 ends after upload 2 has begun, `uploads` is 2, so upload 1 leaves the
            // number to upload 2.
            if (waiting == null && upload == uploads) player.data.ruzOriSaveData.defensePartyBuildNumber = BuildInfo.BUILD_VERSION;
            return true;
        }
        catch (Exception e)
        {
            // Status changes discard the task, so an exception that left this method would go
            // unnoticed.
            VududuzLogger.LogReportedException(e, nameof(PlayerAssignmentManager));
            return false;
        }
    }

    static bool Defends(ICharacter character) => character.Status == CharacterWorldStatus.RuzOriArena;
}
