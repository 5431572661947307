namespace Game.Artifacts.Picking;

/// The screen in which the picker stands.
public interface IArtifactPickerDataProvider
{
    bool IsArtifactSelected(ArtifactInstanceData artifact);

    /// Of several that are selected, the one that is shown in detail.
    bool IsArtifactHighlighted(ArtifactInstanceData artifact);
    bool IsAllowedToDisplayArtifact(ArtifactInstanceData artifact);

    /// Several can be selected, and whole sets at once.
    bool IsInSellMode { get; }

    /// In place of the bag.
    IEnumerable<ArtifactInstanceData>? ArtifactsSourceOverride => null;
    bool OffersClearFactionFilterWhenEmpty => false;
}
