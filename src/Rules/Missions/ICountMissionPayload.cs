using Game.Characters;
using Game.Rewards.Items;

namespace Game.Missions;

/// A deed that missions count.
public interface ICountMissionPayload;

public sealed record CountGenericMissionPayload(MissionType MissionType, int AddToProgress) : ICountMissionPayload;

public sealed record CountWinDragonFoodOfSizeMissionPayload(DragonFoodSize FoodSize, int Amount) : ICountMissionPayload;

public sealed record CountAltarLevelUpPayload(CharacterFaction Faction, int Levels) : ICountMissionPayload;
