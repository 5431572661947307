using Game.Battles;
using Game.Battles.Starts;
using Game.Characters;
using Game.Players;

namespace Game.MultiBattles;

/// The part that manages the party in a series of battles: heroes from the queue take free positions, and are replaced when they can't gain more levels.
partial class MultiBattleManager
{
    readonly List<ICharacter> party = [];

    public IReadOnlyList<ICharacter> Party => party;

    bool CanAnyoneLevelUp => party.Select(hero => Player.GetCharacterBySerialId(hero.SerialId))
        .Concat(queue.Heroes).Any(hero => hero is { HasMoreLevels: true });

    IEnumerable<ICharacter> Waiting => queue.Heroes.Where(waiting => !party.Exists(hero => hero.SerialId == waiting.SerialId));

    void GatherParty(BattleInfo battle)
    {
        party.Clear();
        foreach (var hero in battle.localPlayerStartingArmy) Join(Player.GetCharacterBySerialId(hero.SerialId) ?? hero, hero.Position);
        if (!configType.IsHeroQueueRelevant) return;
        queue.RestoreQueueFromSnapshot(battle.ActiveStartRules);
        AddCharactersFromQueue();

        var dragon = battle.localPlayer!.Dragon;
        battle.localPlayer = playerFactory.Value.CreateForBattle(party, Player);
        battle.localPlayer.Dragon = dragon;
        battle.PlayerPartyChanged();
    }

    void RotateParty()
    {
        if (!configType.IsHeroQueueRelevant) return;
        for (var index = party.Count - 1; index >= 0; index--)
        {
            if (!queue.TryRemoveFullyTrained(party[index].SerialId) || !IsMultiBattleRunning || Waiting.FirstOrDefault() is not { } next) continue;
            var position = party[index].Position;
            party.RemoveAt(index);
            Join(next, position);
        }
    }

    void AddCharactersFromQueue()
    {
        int[] free = [.. Enumerable.Range(0, IPlayer.PARTY_MAX_SIZE).Except(party.Select(hero => hero.Position))];
        foreach (var (position, hero) in free.Zip(Waiting.ToArray())) Join(hero, position);
    }

    /// Adds a copy of the hero to the party, since the original may be part of other parties.
    void Join(ICharacter hero, int position)
    {
        var copy = characters.Value.CreateCharacterFromExisting(hero, null, shouldCacheStats: true);
        copy.Position = position;
        party.Add(copy);
        SummaryDisplayData.HeroesXpData.TryAdd(hero.SerialId, hero.TotalXp);
    }
}
