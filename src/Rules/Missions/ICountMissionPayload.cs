using Game.Characters;
using Game.Rewards.Items;

namespace Game.Missions;

/// A deed that missions count.
public interface ICountMissionPayload;

/// For every type of mission that asks for nothing but a number.
public sealed record CountGenericMissionPayload(MissionType MissionType, int AddToProgress) : ICountMissionPayload;

public sealed record CountWinDragonFoodOfSizeMissionPayload(DragonFoodSize FoodSize, int Amount) : ICountMissionPayload;

/// Levels that were bought.
public sealed record CountAltarLevelUpPayload(CharacterFaction CharacterFaction, int LevelsCount) : ICountMissionPayload;

public sealed record CountRankUpHeroCountMissionPayload(int Rank) : ICountMissionPayload;
