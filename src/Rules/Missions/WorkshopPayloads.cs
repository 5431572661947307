using Game.Artifacts;

namespace Game.Missions;

/// The new level of an own artifact.
public sealed record CountUpgradeArtifactCountMissionPayload(int Level) : ICountMissionPayload;

/// The same, for accessories only.
public sealed record CountUpgradeAccessoryCountMissionPayload(int Level) : ICountMissionPayload;

/// An upgrade for which the player has paid; it may skip levels.
public sealed record CountUpgradeArtifactsOfTypePayload(ArtifactType ArtifactType, int PrevLevel, int CurrentLevel) : ICountMissionPayload;

/// Jobs whose yield was taken, with the level of the job.
public sealed record CountTrainHeroInRecruitCenterLevelMissionPayload(int Level) : ICountMissionPayload;
public sealed record CountCraftGearInForgeLevelMissionPayload(int Level) : ICountMissionPayload;
public sealed record CountHatchDragonInDragonPitLevelMissionPayload(int Level) : ICountMissionPayload;
