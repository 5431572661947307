/*
 * Plays both arenas in one visit, each only if it is unlocked and its cycle is running. Defend
 * keeps a party at the main arena, then Attack takes the open opponents from the weakest upwards
 * until tickets run out or a battle can't begin.
 */
using Game.Arena;
using Game.Battles;
using Game.Battles.Starts;
using Game.PartySelection;
using Game.Players.Energy;

namespace Tests.Years;

/// Leaves defenders at the gate, and attacks weaker opponents as long as there are tickets.
sealed class ArenasHabit : Habit
{
    public override void Visit(Lord lord)
    {
        foreach (ArenaRules arena in (ArenaRules[])[lord.Get<MainArenaRules>(), lord.Get<TowersArenaRules>()])
        {
            if (!lord.IsOpen(arena.UnlockItem)) continue;
            // The state of the cycle comes from the backend, so it is fetched before the check
            // below.
            lord.Manor.Run(() => arena.Stats.UpdateStatsFromBackend());
            if (!arena.Stats.IsCycleInProgress) continue;
            if (arena is MainArenaRules) lord.Manor.Do(() => Defend(lord));
            var cards = lord.Manor.Run(() => arena.Manager.GetPotentialBattles(default));
            foreach (var weakest in cards.IsOk ? cards.Value.Where(card => card.battleResult == BattleResult.None).OrderBy(card => card.power).ToList() : [])
                if (lord.Get<IEnergyManagerProvider>().GetEnergyManager(arena.Tickets).EnergyRemaining == 0 || !Attack(lord, arena, weakest)) break;
        }
    }

    static void Defend(Lord lord)
    {
        // A full party of five stays for the week and is chosen anew on days divisible by 7.
        if (lord.Get<ArenaDefenseParty>() is { Party.Count: 5 } && lord.Day % 7 != 0) return;
        lord.SetFree(lord.Strongest.Take(5), PermanentPartyKeys.ARENA_DEFENCE);
        lord.ChooseParty(lord.Get<IBattleInfoCreator>().CreateFauxBattleInfoForPartySelection(PermanentPartyKeys.ARENA_DEFENCE, PermanentPartyKeys.ARENA_DEFENCE, forceDragonsSupport: true), lord.Strongest);
    }

    static bool Attack(Lord lord, ArenaRules arena, BattleCardModel rival)
    {
        BattleInfo? battle = null;
        var hasBegun = false;
        lord.Manor.Do(() =>
        {
            battle = arena.Battles.CreateBattle(rival);
            hasBegun = lord.ChooseParty(battle, lord.Strongest) && arena.Battles.BeginBattle(battle);
        });
        // False ends the attacks in this arena. True only means that a battle took place, not that
        // it was won.
        if (!hasBegun) return false;
        lord.Manor.Run(() => arena.Battles.EndBattle(battle!));
        return true;
    }
}
