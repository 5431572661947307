namespace Game.Rewards;

/// Each look of a reward's cell with each kind of content.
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
