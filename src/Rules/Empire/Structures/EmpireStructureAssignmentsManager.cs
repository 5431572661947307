/*
 * Connects saved parties with the buildings their members are assigned to. The saved party is the
 * source, and each character's AssignedStructureId is brought in line with it whenever a
 * building's party is persisted. Afterwards a signal tells the building's manager that its team
 * has changed. Rank-ups and ascensions of assigned characters send the same signal.
 */
using Game.Campaign;
using Game.Characters;
using Game.Missions;
using Game.PartySelection;
using Game.Players;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using static Game.Campaign.PlayerPartyKeyProvider;

namespace Game.Empire.Structures;

public sealed class EmpireStructureAssignmentsManager(
    ILocalPlayerProvider players, IGameProgressManager progress, IPlayerSideQuestManager missions, IProjectContextSignalBus signals)
    : IEmpireStructureAssignmentsManager, IInitializable
{
    /// <summary>
    /// Subscribing waits for the local player, because the handlers use his characters and his
    /// events.
    /// </summary>
    public void Initialize() => players.RunWhenLocalPlayerReady(player =>
    {
        signals.Subscribe<PartyPersistedSignal>(UpdateWorldStatus);
        player.OnCharacterRankUp += NotifyStructure;
        player.OnCharacterAscended += NotifyStructure;
    });

    /// <summary>
    /// Ordered by position. Saved serial ids for which the player has no character are left out, so
    /// the list can be shorter than the saved party.
    /// </summary>
    public IReadOnlyList<ICharacter> GetHeroes(string structureId) =>
        [.. Places(structureId).OrderBy(assignment => assignment.position)
            .Select(assignment => players.LocalPlayer!.GetCharacterBySerialId(assignment.serialId)).OfType<ICharacter>()];

    public ICharacter? GetDragon(string structureId) =>
        players.LocalPlayer is { } player && player.data.DragonAssignmentPerKey.TryGetValue(GetPartyKeyForStructure(structureId), out var dragon)
            ? player.GetCharacterBySerialId(dragon.serialId)
            : null;

    public void PopulatePersistedAssignments(string structureId, List<CharacterAssignment> assignmentsBuffer)
    {
        // The buffer's earlier content is discarded, so callers can reuse one list.
        assignmentsBuffer.Clear();
        assignmentsBuffer.AddRange(Places(structureId));
    }

    List<CharacterAssignment> Places(string structureId) => progress.GetAssignmentsForPartyKey(GetPartyKeyForStructure(structureId), partyPresetIndex: null);

    void UpdateWorldStatus(PartyPersistedSignal signal)
    {
        if (TryExtractStructureFromPartyKey(signal.partyKey) is not { } structureId) return;
        var player = players.LocalPlayer!;
        var team = GetHeroes(structureId).Append(GetDragon(structureId)).OfType<ICharacter>().ToList();
        // Characters who left the building are released before the current team is marked. ToList
        // completes the search before the loop changes the property it filters by.
        foreach (var former in player.AllCharacters.Concat(player.AllDragons).Where(one => one.AssignedStructureId == structureId).Except(team).ToList())
            former.AssignedStructureId = null;
        foreach (var member in team) member.AssignedStructureId = structureId;
        missions.NotifyQueryMissions();
        // Fired last, so that listeners already find the updated AssignedStructureId on the
        // characters.
        signals.TryFire(new EmpireStructureAssignmentsChangedSignal(structureId));
    }

    /// <summary>
    /// The team stays the same here, but its members have changed, so the building must refresh.
    /// Characters without a building are ignored.
    /// </summary>
    void NotifyStructure(ICharacter character)
    {
        if (character.AssignedStructureId is { Length: > 0 } structureId) signals.TryFire(new EmpireStructureAssignmentsChangedSignal(structureId));
    }
}
