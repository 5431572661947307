/*
 * Lets callers read the bonus to the artifact cap without knowing its source.
 */
namespace Game.Artifacts;

public interface IForgeArtifactCapFromSaveProvider
{
    int GetForgeArtifactCapBonus();
}
