using Game.Empire;
using Game.Empire.Catalogue;
using Game.Players;

namespace Game.Artifacts;

/// Provides the number of additional artifacts that the player can store thanks to his forge. Reads the forge's level from the save, since artifacts are also
/// won while the kingdom isn't loaded.
public sealed class ForgeArtifactCapFromSaveProvider(ILocalPlayerProvider players, IEmpireConfigProvider empireConfig) : IForgeArtifactCapFromSaveProvider
{
    const string FORGE_STRUCTURE_ID = "Forge";

    public int GetForgeArtifactCapBonus()
    {
        var level = players.LocalPlayer?.data.empireData?.gearForges.GetValueOrDefault(FORGE_STRUCTURE_ID)?.level ?? 0;
        return empireConfig.GetDefinition(EmpireStructureType.Forge).UpToLevel<ForgeLevelDefinition>(level)?.ArtifactCap ?? 0;
    }
}
