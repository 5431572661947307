using Game.Campaign;
using Game.Players;
using Game.Saves;
using Game.StaticData.Economy;
using Infrastructure.Clocks;

namespace Game.Dungeons;

/// Opens a closed dungeon for some hours in exchange for diamonds.
public sealed class ClosedDungeonUnlocker(
    IUnlockConditionsManager unlocks, GameEconomyDataObject economy, ILocalPlayerProvider players,
    ISaveGameService saves, ITimeProvider clock, DungeonReminders reminders)
{
    public int Price => economy.rovuvodeUnlockDiamondsCost;
    public int Hours => economy.rovuvodeUnlockDurationHours;

    /// True if the player has unlocked this kind of dungeon.
    public bool IsWithinReach(RovuvodeDefinitionModel dungeon) =>
        unlocks.IsUnlocked(dungeon.Category.ToMainScreenUnlockableItemType()) && !unlocks.GetLockedDataForRovuvodeCategory(dungeon.Category).IsLocked;

    public bool CanBeOpened(RovuvodeDefinitionModel dungeon) => !dungeon.IsTimeFrameActive && dungeon.AllowsDiamondUnlock && IsWithinReach(dungeon);

    public bool TryOpen(RovuvodeDefinitionModel dungeon)
    {
        if (!CanBeOpened(dungeon)) return false;
        using (saves.BeginTransaction())
        {
            if (players.LocalPlayer is not { } player || !player.SpendDiamonds(Price, "RovuvodeUnlock")) return false;
            dungeon.SetCustomTimeframe(Opening(dungeon));
        }
        reminders.Clear(dungeon.Type);
        return true;
    }

    /// The time for which a closed dungeon is open after the player has paid diamonds. If a regular opening begins within this time, its duration is added.
    Timeframe Opening(RovuvodeDefinitionModel dungeon)
    {
        var (start, end) = (clock.Now, clock.Now.After(TimeSpan.FromHours(Hours)));
        if (dungeon.ClosestFutureTimeFrame is { } next && next.StartTime >= start && end >= next.StartTime)
            end = end.After(TimeSpan.FromMilliseconds(next.endTimeMs - next.startTimeMs));
        return new(start, end);
    }
}
