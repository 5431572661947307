using Game.Campaign;
using Game.Characters;
using Game.PartySelection;
using Game.Players;
using Game.Saves;
using Infrastructure.Signals;

namespace Game.Arena;

/// The defense party of the arena. Its heroes can't be sacrificed at altars, and changes are sent to the server immediately.
public sealed class ArenaDefenseParty(
    ILocalPlayerProvider players, IGameProgressManager progress, IPlayerAssignmentManager assignments, ISaveGameService saves, IProjectContextSignalBus signals)
    : SignalListenerBase, IArenaDefenseParty
{
    public event Action? OnRefresh;

    public IReadOnlyList<ICharacter> Party => [.. PartyByPlace.OrderBy(place => place.Key).Select(place => place.Value)];

    /// The party that defends the player in the arena, by position, as it was saved. Reading it changes nothing, since a hero may have another position in a
    /// party that is still being chosen.
    public IReadOnlyDictionary<int, ICharacter> PartyByPlace
    {
        get
        {
            Dictionary<int, ICharacter> party = [];
            if (players.LocalPlayer is not { } player) return party;
            foreach (var saved in progress.GetAssignmentsForPartyKey(PermanentPartyKeys.ARENA_DEFENCE, partyPresetIndex: null))
                if (player.GetCharacterBySerialId(saved.serialId) is { IsDragon: false } hero && IsDefending(hero)) party.Add(saved.position, hero);
            return party;
        }
    }

    public ICharacter? Dragon => players.LocalPlayer?.AllDragons.FirstOrDefault(IsDefending);
    public int PartyPower => PowerCalculationHelper.CalcPartyStrength(Party, Dragon);

    public override void Initialize() => listening.To<PartyPersistedSignal>(signals, signal =>
    {
        if (signal.partyKey == PermanentPartyKeys.ARENA_DEFENCE) SendToArena();
    });

    static bool IsDefending(ICharacter character) => character.Status == CharacterWorldStatus.RuzOriArena;

    /// Marks the heroes and the dragon of the saved defense party as busy in the arena. Previous defenders become available again.
    void SendToArena()
    {
        if (players.LocalPlayer is not { } player) return;
        using (saves.BeginTransaction())
        {
            List<ICharacter> chosen = [];
            progress.GetParty(PermanentPartyKeys.ARENA_DEFENCE, chosen);
            if (player.data.DragonAssignmentPerKey.TryGetValue(PermanentPartyKeys.ARENA_DEFENCE, out var saved)
                && player.GetCharacterBySerialId(saved.serialId) is { } dragon) chosen.Add(dragon);
            foreach (var character in player.AllCharacters.Concat(player.AllDragons).Where(IsDefending).Except(chosen).ToList())
                character.Status = CharacterWorldStatus.Reserves;
            foreach (var character in chosen) character.Status = CharacterWorldStatus.RuzOriArena;
        }
        assignments.UpdateAssignmentStatusIfNeeded(CharacterWorldStatus.RuzOriArena, shouldUpdateImmediately: true);
        OnRefresh?.Invoke();
    }
}
