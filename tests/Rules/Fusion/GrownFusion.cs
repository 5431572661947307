using Game.Fusion;
using Tests.Players;

namespace Tests.Fusion;

/// Those whom the first of the smaller recipes asks for, as grown as it wants them.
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
