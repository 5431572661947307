using Game.Fusion;
using Tests.Players;

namespace Tests.Fusion;

/// The heroes required by the first smaller recipe, with the required ranks.
sealed class GrownFusion : IGrownShare
{
    public void Grow(Household home, Pace pace)
    {
        if (pace.Day < 180) return;
        var fusions = home.Get<IFusionManager>();
        foreach (var wanted in home.Get<IFusionEvents>().Events[0].Secondary[0].Requirements)
            home.Player.AddCharacterToPlayer(fusions.CreateRequirementCharacter(wanted)!, muteEvent: true);
    }
}
