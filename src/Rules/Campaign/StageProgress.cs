/*
 * Provides the constructors of a stage's progress record: MemoryPack deserializes through the
 * parameterless one.
 */
using MemoryPack;

namespace Game.Campaign;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class StageProgress : ImmutableStageProgress
{
    [MemoryPackConstructor]
    public StageProgress() { }

    public StageProgress(string stageId) => StageID = stageId;
}
