/*
 * Gives a hero to the player and removes him again. Give first counts the mission progress and the
 * bonus dragon coins, then creates the hero and puts him in the reserves.
 */
using Game.Characters;
using Game.Missions;
using Game.Players;
using Game.Summons;

namespace Game.Rewards.Grants;

sealed class HeroGranter(ICharacterFactory characters, IPlayerSummonManager summons, IPlayerSideQuestManager missions) : RewardGranterBase(RewardType.hero)
{
    public override bool Give(IPlayer player, PlayerReward reward, GameSource source)
    {
        if (source.source == "CampaignStage") missions.NotifyCountMission(new CountGenericMissionPayload(MissionType.CountWinHeroesFromCampaign, 1));
        // Stores the earned coins in the reward before the hero is created from it.
        if (!reward.shouldSkipEarningCoins) reward.coinsEarned = summons.AddBonusDragonCoins(reward);
        if (characters.CreateCharacterFromReward(reward, player) is { } hero)
            player.AddCharacterToPlayer(hero, muteEvent: true, forceToReserves: true);
        return true;
    }

    /// <summary>
    /// Finds the hero by the reward's item id, which is his base id. Without a match, nothing is
    /// removed.
    /// </summary>
    public override void TakeBack(IPlayer player, PlayerReward reward)
    {
        if (player.CharactersLookupService.CharactersByBaseId.Get(reward.itemId) is { } character)
            player.RemoveCharacterFromPlayer(character, force: true, shouldMarkAsSacrificed: true, shouldDeleteArtifacts: true);
    }
}
