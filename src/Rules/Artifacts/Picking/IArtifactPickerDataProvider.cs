namespace Game.Artifacts.Picking;

/// Implemented by screens in which the player picks artifacts. Determines which artifacts are shown, selected and highlighted.
public interface IArtifactPickerDataProvider
{
    bool IsArtifactSelected(ArtifactInstanceData artifact);

    /// True for the selected artifact whose details are shown.
    bool IsArtifactHighlighted(ArtifactInstanceData artifact);
    bool IsAllowedToDisplayArtifact(ArtifactInstanceData artifact);

    /// True if several artifacts and whole sets can be selected.
    bool IsInSellMode { get; }

    /// The artifacts to show instead of the player's storage.
    IEnumerable<ArtifactInstanceData>? ArtifactsSourceOverride => null;
    bool OffersClearFactionFilterWhenEmpty => false;
}
