/*
 * Pairs eight designs with the three contents in the order of RewardCellContentType, so a
 * variant's number is design * 3 + content: ScalableHero is 1 * 3 + 1 = 4.
 */
namespace Game.Spare;

/// All combinations of a reward cell's design and content.
public enum RewardCellContentVariant
{
    CompactIcon, CompactHero, CompactArtifact,
    ScalableIcon, ScalableHero, ScalableArtifact,
    DefaultIcon, DefaultHero, DefaultArtifact,
    LiveEventIcon, LiveEventHero, LiveEventArtifact,
    StageCompleteIcon, StageCompleteHero, StageCompleteArtifact,
    OfferIcon, OfferHero, OfferArtifact,
    AnimationProxyIcon, AnimationProxyHero, AnimationProxyArtifact,
    LiveEventCompactIcon, LiveEventCompactHero, LiveEventCompactArtifact,
}
