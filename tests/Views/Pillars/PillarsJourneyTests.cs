/*
 * Raises a Pillar of Power with medals and checks that a hero of its class grows stronger, then
 * that a second raise fails for lack of medals. The screen is opened by a signal and driven by its
 * texts, while the level is read from the manager.
 */
using Game.Characters;
using Game.Pillars;
using Game.QuickGo;
using Game.Rewards.Items;
using Infrastructure.Signals;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.Pillars;

public sealed class PillarsJourneyTests
{
    [Fact]
    public void Whoever_has_medals_raises_a_pillar_and_his_heroes_are_stronger()
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(7));
        var game = started.Game;
        // Enough for the first raise at 20, which leaves 5 for the second at 40.
        started.Player.AddItemToInventory(PurchaseableItemTypes.PillarsCurrency, ConsumableItemSystem.PillarsCurrencyTypeToItemId(PillarsCurrencyType.Bronze), 25);
        Sample.OpenKingdom(game);
        var hero = started.Player.AllCharacters.Where(hero => !hero.IsDragon && hero.ClassId == CharacterClasses.Force).MaxBy(hero => hero.Power)!;
        // Kept as a number, because the hero's own Power changes with the pillar.
        var power = hero.Power;

        started.Get<IProjectContextSignalBus>().TryFire(new PillarsOfPowerOpenSignal());
        game.Tap("Force1").See("1/10").Settled().Tap("20").Settled().Miss("20");
        Assert.Equal(1, started.Get<PillarsOfPowerManager>().GetItemLevel(CharacterClasses.Force, 0));
        Assert.True(hero.Power > power);

        game.Tap("Force1").See("2/10").Settled().Tap("40").See("Medals raise the Pillars of Power.");
        // Still 1: the refused raise shows the hint and changes nothing.
        Assert.Equal(1, started.Get<PillarsOfPowerManager>().GetItemLevel(CharacterClasses.Force, 0));
        Assert.Empty(game.Host.Errors);
    }
}
