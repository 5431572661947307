namespace Game.Artifacts.Picking;

/// Implemented by screens in which the player picks artifacts. Determines which artifacts are shown, selected and highlighted.
public interface IArtifactPickerDataProvider
{
    bool IsArtifactSelected(ArtifactInstanceData artifact);

    /// True for the selected artifact whose details are shown.
    bool IsArtifactHighlighted(ArtifactInstanceData artifact);
    bool IsAllowedToDisplayArtifact(ArtifactInstanceData artifact);

    /// True if the player is selecting artifacts to sell. He can then select several at once, and whole sets.
    bool IsInSellMode { get; }

    /// The artifacts to show instead of the player's storage.
    IEnumerable<ArtifactInstanceData>? ArtifactsSourceOverride => null;
    bool OffersClearFactionFilterWhenEmpty => false;
}
