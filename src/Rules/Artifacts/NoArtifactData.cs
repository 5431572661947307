/*
 * A data provider that knows no artifact sets, so lookups by id return null.
 */
namespace Game.Artifacts;

public sealed class NoArtifactData : IArtifactDataProvider
{
    public ArtifactSetData? GetSetData(int setId) => null;
    public string? GetSetGroupName(int setId) => null;
}
