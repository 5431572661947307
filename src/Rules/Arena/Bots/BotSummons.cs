using Game.Characters;
using Game.Rewards;
using Game.StaticData;
using static Game.Arena.Bots.SlimSummonConfiguration;
using static Game.Characters.ObjectRarity;

namespace Game.Arena.Bots;

public interface IBotSummons
{
    IReadOnlyList<SlimSummonConfiguration> FixedSummons { get; }
}

/// Every summon holds all heroes; the dearer it is, the better its odds.
sealed class BotSummons : IBotSummons
{
    public IReadOnlyList<SlimSummonConfiguration> FixedSummons => field ??= Of(new()
    {
        rewardProbabilities =
        [
            .. from hero in DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas
               where hero is { type: CharacterTypes.CharacterTypeHero, shouldExcludeFromSummon: false }
               select new RewardProbability { playerReward = new(RewardType.hero, 1, hero.id), weight = 1 },
        ],
    });

    static SlimSummonConfiguration[] Of(RewardBundle heroes) =>
    [
        new(DAILY, heroes, new() { { Common, 50 }, { Uncommon, 38 }, { Rare, 12 } }),
        new(KING, heroes, new() { { Rare, 90 }, { Epic, 9.5f }, { Legendary, .5f } }),
        new(VALOR, heroes, new() { { Rare, 80 }, { Epic, 18.5f }, { Legendary, 1.5f } }),
        new(SUPREME, heroes, new() { { Epic, 92 }, { Legendary, 8 } }),
    ];
}
