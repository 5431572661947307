namespace Game.Artifacts;

/// What the picker can sift artifacts by.
public enum ArtifactFilterType { Set, Rarity, Rank, ArtifactType, PrimaryStat, Status, SubStat, Hammers, SetFaction }
