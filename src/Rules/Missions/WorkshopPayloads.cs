using Game.Artifacts;

namespace Game.Missions;

/// Reported to the missions when an artifact was upgraded, with its new level.
public sealed record CountUpgradeArtifactCountMissionPayload(int Level) : ICountMissionPayload;

/// Reported to the missions when an accessory was upgraded, with its new level.
public sealed record CountUpgradeAccessoryCountMissionPayload(int Level) : ICountMissionPayload;

/// Reports an artifact's upgrade that the player has paid for to the quests that count upgrades. It can raise several levels at once.
public sealed record CountUpgradeArtifactsOfTypePayload(ArtifactType ArtifactType, int PrevLevel, int CurrentLevel) : ICountMissionPayload;

/// Reported to the missions when the player collects the result of a job in the recruitment centre, with the job's level.
public sealed record CountTrainHeroInRecruitCenterLevelMissionPayload(int Level) : ICountMissionPayload;
public sealed record CountCraftGearInForgeLevelMissionPayload(int Level) : ICountMissionPayload;
public sealed record CountHatchDragonInDragonPitLevelMissionPayload(int Level) : ICountMissionPayload;
