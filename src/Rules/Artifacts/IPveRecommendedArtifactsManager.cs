namespace Game.Artifacts;

/// Dresses enemies in what suits them.
public interface IPveRecommendedArtifactsManager
{
    /// They are dressed anew from the present content.
    void ClearArtifactInstanceCache() { }
}
