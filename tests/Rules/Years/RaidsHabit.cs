/*
 * Initializes the tower attack state, takes the first tower whose attack window is active, and
 * starts at most one battle per visit.
 */
using Game.Battles.Starts;
using Game.Empire;
using Game.Empire.Raids;

namespace Tests.Years;

/// Fights all raids.
sealed class RaidsHabit : Habit
{
    public override int Order => 25;

    public override void Visit(Lord lord) => lord.Manor.Do(() =>
    {
        lord.Get<TowerAttackOrchestrator>().TryInitializeState();
        if (lord.Get<IEmpireManager>().Structures.OfType<TowerStructureManager>().FirstOrDefault(tower => tower.IsAttackWindowActive) is not { } tower
            || lord.Get<RaidBattleFactory>().TryCreateBattle(tower) is not { } battle) return;
        // Comes before ChooseParty, which picks from the whole army; without a party the battle
        // isn't started.
        lord.SetFree(lord.Strongest.Take(5), battle.PartyKeyPrefix!);
        if (lord.ChooseParty(battle, lord.Strongest)) lord.Get<IBattleStarter>().StartBattle(battle);
    });
}
