using Game.StaticData;

namespace Game.Artifacts;

/// The sets of artifact-sets.json. Their groups have no names yet.
public sealed class ArtifactDataProvider : IArtifactDataProvider
{
    public IEnumerable<ArtifactSetData> AllArtifactSets => DataLoader.Rows<ArtifactSetData>().Values;

    public ArtifactSetData? GetSetData(int setId) => DataLoader.GetArtifactSetDataById(setId);
    public string? GetSetGroupName(int setId) => null;
}
