using Game.Campaign;
using Game.GetMore;

namespace Game.Passes;

public enum PassType
{
    BattlePass = 0,
    DragonPass = 1,
    ForgePass = 2,
}

/// Implemented by services that exist once for each of the three passes: Battle Pass, Dragon Pass and Forge Pass.
public interface IPerPassType
{
    PassType PassType { get; }
}

public static class PassTypeExtensions
{
    public static readonly IReadOnlyList<PassType> AllTypes = [PassType.BattlePass, PassType.DragonPass, PassType.ForgePass];

    extension(PassType pass)
    {
        /// The feature that must be unlocked before the player can use this pass, such as dragons for the dragon pass.
        public UnlockItemType ToUnlockItemType() => pass switch
        {
            PassType.DragonPass => UnlockItemType.Dragons,
            PassType.ForgePass => UnlockItemType.ForgePass,
            _ => UnlockItemType.BattlePass,
        };

        public GetMoreSourceType ToGetMoreType() => pass switch
        {
            PassType.DragonPass => GetMoreSourceType.DragonPass,
            PassType.ForgePass => GetMoreSourceType.ForgePass,
            _ => GetMoreSourceType.BattlePass,
        };
    }

    extension<T>(IReadOnlyList<T> services) where T : IPerPassType
    {
        /// The service for this pass. Uses a loop instead of LINQ, since timers call this in every frame.
        public T FindByType(PassType pass)
        {
            for (var i = 0; i < services.Count; i++)
                if (services[i].PassType == pass) return services[i];
            throw new InvalidOperationException($"Nobody cares for the {pass}.");
        }
    }
}
