/*
 * Wires up the ability test scene: the common board services get the map visuals found among the
 * children of the preview UI's own object.
 */
using Engine;
using Game.Battles.Board;
using Infrastructure.Wiring;

namespace Game.Battles.Preview;

sealed class BattlePreviewSceneInstaller() : SceneInstaller(AbilityTestScene.Name)
{
    public override void Install(Container services)
    {
        BoardInstaller.InstallCommon(services, services.Get<BattlePreviewUI>().Object.FindComponentInChildren<BattleMapVisuals>()!);
        services.Alias<IBattlePreviewUI, BattlePreviewUI>();
    }
}
