using Game.Dungeons;
using Tests.Players;
using Xunit;

namespace Tests.Dungeons;

public sealed class DungeonTimesTests : IDisposable
{
    readonly Household home = GrownPlayer.AtHome(30);

    public void Dispose() => home.Dispose();

    /// The dungeons that are open at this time. Also tested a week later, and after daylight saving time has begun.
    [Theory]
    [InlineData("2026-05-04 12:00", "Force Courage RedDragonFood Ironbound Wildfolk")]
    [InlineData("2026-05-13 00:01", "Faith Courage BlueDragonFood PurpleDragonFood Ironbound Wildfolk")]
    [InlineData("2026-10-25 23:59", "Wisdom Force Faith Valor Courage RedDragonFood GreenDragonFood BlueDragonFood PurpleDragonFood Ironbound Forsaken")]
    [InlineData("2026-10-26 00:01", "Force Courage RedDragonFood Ironbound Wildfolk")]
    public void Each_day_has_its_dungeons(string now, string open)
    {
        var dungeons = home.Get<IRovuvodeDefinitionModelProvider>().GetAll(includeSeparatePlayModes: false).ToList();
        Assert.Contains(dungeons, dungeon => dungeon.IsTimeFrameActive);       // the same as in May
        home.Clock.Now = DateTime.Parse(now);

        RovuvodeType[] always = [RovuvodeType.Artifacts1, RovuvodeType.Artifacts2, RovuvodeType.Artifacts3];
        Assert.Equal(open.Split(' ').Select(Enum.Parse<RovuvodeType>).Concat(always).Order(), dungeons.Where(dungeon => dungeon.IsTimeFrameActive).Select(dungeon => dungeon.Type).Order());
    }

    /// How long a dungeon stays open if bought. Hours in which it is open anyway don't count: Tuesday's dungeon, bought on Monday at noon, is open for half of
    /// Wednesday too. A weekend counts as one period.
    [Theory]
    [InlineData(RovuvodeType.Wisdom, "2026-05-04 12:00", "2026-05-06 12:00")]
    [InlineData(RovuvodeType.Faith, "2026-05-04 12:00", "2026-05-05 12:00")]
    [InlineData(RovuvodeType.Faith, "2026-05-08 12:00", "2026-05-11 12:00")]
    public void Diamonds_buy_a_whole_day(RovuvodeType type, string now, string end)
    {
        home.Clock.Now = DateTime.Parse(now);
        var (dungeon, diamonds) = (home.Get<IRovuvodeDefinitionModelProvider>().GetByType(type)!, home.Player.diamonds);
        Assert.True(home.Get<ClosedDungeonUnlocker>().TryOpen(dungeon));
        Assert.False(home.Get<ClosedDungeonUnlocker>().TryOpen(dungeon));

        Assert.Equal(diamonds - 200, home.Player.diamonds);
        Assert.InRange(dungeon.ActiveTimeFrame!.EndTime, DateTime.Parse(end).AddSeconds(-2), DateTime.Parse(end));
        home.Clock.Now = DateTime.Parse(end).AddMinutes(1);
        Assert.False(dungeon.IsTimeFrameActive);
    }

    [Fact]
    public void Gear_has_no_price_nor_has_what_is_still_locked()
    {
        using var newcomer = GrownPlayer.AtHome(1);
        Assert.False(home.Get<ClosedDungeonUnlocker>().TryOpen(home.Get<IRovuvodeDefinitionModelProvider>().GetByType(RovuvodeType.Forsaken)!));
        Assert.False(newcomer.Get<ClosedDungeonUnlocker>().TryOpen(newcomer.Get<IRovuvodeDefinitionModelProvider>().GetByType(RovuvodeType.GreenDragonFood)!));
    }
}
