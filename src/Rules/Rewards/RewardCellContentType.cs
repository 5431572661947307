/*
 * Lists the kinds of content that RewardCellContentVariant combines with each look.
 */
namespace Game.Rewards;

public enum RewardCellContentType { Icon, Hero, Artifact }
