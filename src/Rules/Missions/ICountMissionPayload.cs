using Game.Characters;
using Game.Rewards.Items;

namespace Game.Missions;

/// An action of the player that missions count.
public interface ICountMissionPayload;

/// An action of the player, for all types of missions that only need to know by how much it increases their progress.
public sealed record CountGenericMissionPayload(MissionType MissionType, int AddToProgress) : ICountMissionPayload;

public sealed record CountWinDragonFoodOfSizeMissionPayload(DragonFoodSize FoodSize, int Amount) : ICountMissionPayload;

/// Reported to the missions when a hero has gained levels at the altar, where experience tomes and sacrificed heroes are turned into experience.
public sealed record CountAltarLevelUpPayload(CharacterFaction CharacterFaction, int LevelsCount) : ICountMissionPayload;

public sealed record CountRankUpHeroCountMissionPayload(int Rank) : ICountMissionPayload;
