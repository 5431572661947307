namespace Game.Fusion;

public interface IFusionManager
{
    bool IsCharacterRequiredForAnyActiveFusion(int characterId);
}
