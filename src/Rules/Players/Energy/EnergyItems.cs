using static Game.Players.Energy.IPlayerEnergyManager;

namespace Game.Players.Energy;

/// Each kind of energy has an item for points and one for a refill.
public static class EnergyItems
{
    public static EnergyType? EnergyTypeForItemId(int itemId) => itemId switch
    {
        800 or 801 => EnergyType.PVE,
        802 or 803 => EnergyType.Guild,
        806 => EnergyType.Train,
        807 or 808 => EnergyType.RuzOriArena,
        809 or 810 => EnergyType.PhantomCrystal,
        811 or 812 => EnergyType.GuildWeeklyRaid,
        813 or 814 => EnergyType.TowersArena,
        _ => null,
    };
}
