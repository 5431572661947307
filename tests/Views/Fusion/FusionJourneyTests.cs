/*
 * Plays fusions from the summon list to the reward, once for heroes and once for a dragon. The
 * tables are real ones with the fusion events replaced by small recipes, so the tests know which
 * heroes are needed. Each test begins with Open, which welcomes aldric, adds gold and opens one of
 * the two lists; Welcome then adds the heroes to be given away. Dispose also checks that no errors
 * were reported during the test.
 */
using Engine.Input;
using Game.Characters;
using Game.Dragons;
using Game.Fusion;
using Game.GetMore;
using Game.Players;
using Game.Rewards;
using Game.StaticData;
using Game.Summons.List;
using Tests.Altars;
using Tests.Heroes;
using Xunit;

namespace Tests.Fusion;

public sealed class FusionJourneyTests : IDisposable
{
    const int HeroFusion = 1, DragonFusion = 2;

    static readonly GameStaticDataContainer content = RealContent.Tables
        .With(new FusionEventsObject
        {
            Events =
            [
                new()
                {
                    // The number after each hero is the rank asked for. Pip is wanted by the first
                    // recipe and is himself the result of the second, which takes two snikkits.
                    Id = HeroFusion,
                    IsFixedEvent = true,
                    IsUnlimited = true,
                    Primary = Recipe("azhul", new(RealContent.IdOf("pip"), 1), new(RealContent.IdOf("vesper"), 2), new(RealContent.IdOf("robin"), 1)),
                    Secondary = [Recipe("pip", new(RealContent.IdOf("snikkit"), 1), new(RealContent.IdOf("snikkit"), 1))],
                },
            ],
            DragonEvents = [new() { Id = DragonFusion, IsFixedEvent = true, CharacterId = RealContent.IdOf("rime") }],
        })
        .With(new DragonFusionEventTemplatesConfigObject
        {
            PerRarityDragonFusionEventTemplateObjects = new()
            {
                {
                    ObjectRarity.Epic, new()
                    {
                        Fusions =
                        [
                            new() { RewardedShards = 10, Requirements = [new(ObjectRarity.Common, 1)] },
                            new() { RewardedShards = 20, Requirements = [new(ObjectRarity.Common, 1), new(ObjectRarity.Uncommon, 1)] },
                            new() { RewardedShards = 50, Requirements = [new(ObjectRarity.Uncommon, 2), new(ObjectRarity.Rare, 2), new(ObjectRarity.Rare, 2), new(ObjectRarity.Epic, 2)] },
                        ],
                    }
                },
            },
        });

    readonly StartedGame started = new(content: content);

    PlayedGame Game => started.Game;
    IPlayer Player => started.Player;

    public void Dispose()
    {
        Assert.Empty(Game.Host.Errors);
        started.Dispose();
    }

    /// One hero is missing and comes from a smaller recipe, and one has to be upgraded first.
    [Fact]
    public void Heroes_who_are_asked_for_become_one()
    {
        Open(summonList => summonList.ShowFusions());
        // Vesper has the right rank but only level 15, so she can be chosen and unlocked only
        // after the experience given below.
        var vesper = Game.Welcome("vesper", rank: 2, level: 15, ascension: 2);
        Welcome("robin", "snikkit", "snikkit");
        var gold = Player.gold;
        Game.Tap("azhul").Tap("Place2").See("AllHeroesCell").Settled().Press(Key.Escape).Miss("AllHeroesCell");
        Game.Tap("Place2").Tap("AllHeroesCell").Tap("Unlock").See("Needs rank 2, level 20 and ascension 2.").SavePicture("Fusion-Grow");
        // The experience is given while the choice of heroes is still open, so its cell must take
        // account of the new level without being opened again.
        Game.Tap("Cancel").Do(() => vesper.GainExperience(100_000, ExperienceHolder.ExperienceSource.SpreadingToParty));
        Game.Tap("AllHeroesCell").Tap("Place3").Settled().SavePicture("Fusion-Choice");
        Game.Tap("AllHeroesCell").Settled().SavePicture("Fusion");

        // Names ending in #2 belong to the smaller recipe, which is shown below the main one. Its
        // two places take the two snikkits, and the result is the missing pip.
        Game.Tap("Place1#2").Tap("AllHeroesCell").Tap("Unlock").Tap("Place2#2").Tap("AllHeroesCell#2").Tap("Unlock").Tap("FuseButton#2").Tap("FUSE");
        Game.Tap("Done");
        var pip = Player.AllCharacters.Single(hero => hero.CharClass == "pip");
        Assert.DoesNotContain(Player.AllCharacters, hero => hero.CharClass == "snikkit");

        // The recipes are empty again afterwards.
        Game.Do(() => (pip.Data.ascensionLevel, pip.Data.level) = (1, pip.MaxLevel));
        foreach (var place in (string[])["Place1", "Place2", "Place3"]) Game.Tap(place).Tap("AllHeroesCell");
        Game.Tap("FuseButton").Tap("FUSE").Tap("Done").See("Place1");
        // Pip, vesper and robin are used up, and only aldric, whom no recipe asks for, remains
        // beside the result.
        Assert.Equal(["aldric", "azhul"], Player.AllCharacters.Select(hero => hero.CharClass).Order());
        var activeEvent = Player.data.FusionEventInstances.Single();
        // The gold was noted before the first fusion, so 20,500 is the price of both together.
        Assert.Equal((1, 1, 20_500), (activeEvent.timesCompleted, activeEvent.timesSubFusionsCompleted, gold - Player.gold));
    }

    [Fact]
    public void Whoever_was_unlocked_and_not_fused_is_locked_again_when_the_player_leaves()
    {
        Open(summonList => summonList.ShowFusions());
        var vesper = Game.Welcome("vesper", rank: 2, level: 15, ascension: 2);
        Game.Tap("azhul").Tap("Place2").Tap("AllHeroesCell").Tap("Unlock").See("Needs rank 2, *").Tap("Cancel").Settled();
        // Checked before leaving, because a hero who had never been unlocked would also pass the
        // last assertion.
        Assert.False(vesper.IsSacrificeLocked());
        Game.Press(Key.Escape).Miss("AllHeroesCell").Press(Key.Escape).Miss("Place2");
        Assert.True(vesper.IsSacrificeLocked());
    }

    [Fact]
    public void Step_by_step_heroes_become_a_dragon()
    {
        Open(summonList => summonList.ShowDragonFusions());
        // These three are just enough for the first two steps: one common hero, then one common
        // and one uncommon.
        Welcome(Kin(ObjectRarity.Common), Kin(ObjectRarity.Common), Kin(ObjectRarity.Uncommon));
        Game.Tap("rime").Tap("Ground").Until(() => Game.Shown<DragonCardView>() is not null, "the card of the dragon whose shards come out").Settled().Press(Key.Escape);
        Game.Tap("Place1").Tap("AllHeroesCell").Settled().SavePicture("Fusion-Dragon");
        var (gold, heroes) = ((int)Player.gold, Player.AllCharacters.Count);
        // All gold is spent, so FUSE must lead to the offer of more gold, and no hero may be lost
        // by the attempt.
        Game.Do(() => Player.SpendGold(gold, "Elsewhere"));
        Game.Tap("FuseButton").Tap("FUSE").Until(() => Game.Shown<GetMoreGenericView>() is not null, "the way to more gold");
        Assert.Equal(heroes, Player.AllCharacters.Count);

        Game.Do(() => Player.AddGold(gold));
        Game.Tap("CloseButton").Miss("CloseButton").Tap("FuseButton").Tap("FUSE").Tap("Done");
        Game.Tap("Place1#2").Tap("AllHeroesCell").Tap("Place2").Tap("AllHeroesCell").Tap("Unlock").Tap("FuseButton").Tap("FUSE").Tap("Done");
        // The first step brings 10 shards and the second 20. The third is never reached.
        Assert.Equal(30, Game.Kingdom.Get<IPlayerShardsManager>().GetShardCount(RealContent.IdOf("rime")));
        Assert.Single(Player.AllCharacters);
    }

    void Open(Action<ISummonListUIController> lead)
    {
        Welcome("aldric");
        Game.Do(() => Player.AddGold(100_000));
        Game.Do(() => lead(Game.Kingdom.Get<ISummonListUIController>()));
    }

    /// Returns a hero of the dragon's faction.
    static string Kin(ObjectRarity rarity)
    {
        var heroes = RealContent.Tables.CharactersBaseData.InitializedCharactersBaseDatas;
        var dragon = heroes.First(one => one.CharClass == "rime");
        // The first match in the table is taken, so asking twice for the same rarity gives the
        // same hero twice. First throws if the faction has no hero of that rarity.
        return heroes.First(one => one.type == CharacterTypes.CharacterTypeHero && one.faction == dragon.faction && one.Rarity == rarity).CharClass;
    }

    /// The heroes have the highest level and ascension of their rank.
    void Welcome(params string[] names)
    {
        foreach (var name in names) Player.Welcome(Game.Kingdom.Get<ICharacterFactory>(), name, rank: 1, level: null, ascension: 1);
    }

    static FusionConfig Recipe(string result, params FusionRequirementConfig[] requirements) => new()
    {
        Reward = PlayerReward.PlayerRewardHero(RealContent.IdOf(result)),
        Requirements = requirements,
    };
}
