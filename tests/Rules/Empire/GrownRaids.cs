using Tests.Players;

namespace Tests.Empire;

/// One raid per day was defeated. The next one begins when the kingdom opens.
sealed class GrownRaids : IGrownShare
{
    public void Grow(Household home, Pace pace) => home.Player.data.EmpireData.TowerAttacks.State.lastAttackNumber = pace.Day - 1;
}
