using Game.Altars;
using Game.Characters;
using Tests.Players;
using Xunit;

namespace Tests.Altars;

public sealed class AltarJourneyTests : IDisposable
{
    readonly StartedGame started = new(disk: GrownPlayer.Disk(7));

    PlayedGame Game => started.Game;

    public void Dispose() => started.Dispose();

    [Fact]
    public void A_hero_goes_to_the_end_of_his_rank_and_on_through_all_four_altars()
    {
        var hero = Game.Welcome("seraphine", level: 9);
        started.Player.Stock(30);
        Game.OpenAltar(AltarType.LevelUp, hero).Tap("Plus").Tap("Offer").SeeCelebration().Tap("Continue");
        Assert.Equal(10, hero.Level);

        Game.See("Rank up this hero to go on.").Tap("Rank up").Tap("Plus").Tap("Offer").SeeCelebration().Tap("Continue");
        Game.Tap("Tongue#3").Tap("Offer").SeeCelebration().Tap("Continue");
        Game.Tap("Tongue#4").Tap("AllHeroesSkillScrollCell").Tap("Offer").SeeCelebration().Tap("Continue");

        Assert.Equal((2, 1, 1), (hero.Rank, hero.AscensionLevel, hero.TotalAbilityUpgrades));
    }
}
