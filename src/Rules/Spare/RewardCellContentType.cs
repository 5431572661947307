/*
 * Lists what a reward cell can contain, as keys for PerRewardCellContentTypeData.
 */
namespace Game.Spare;

public enum RewardCellContentType { Icon, Hero, Artifact }
