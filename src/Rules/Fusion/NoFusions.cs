/*
 * Reports no character as required and keeps the interface's default members.
 */
namespace Game.Fusion;

public sealed class NoFusions : IFusionManager
{
    public bool IsCharacterRequiredForAnyActiveFusion(int characterId) => false;
}
