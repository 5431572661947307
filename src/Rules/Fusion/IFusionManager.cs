namespace Game.Fusion;

public interface IFusionManager
{
    bool IsCharacterRequiredForAnyActiveFusion(int characterId);

    /// The player doesn't want to be asked before such a hero is offered.
    bool IsFusionWarningIgnoredForCharacter(int characterId) => false;
    void SetShouldIgnoreFusionWarningForCharacter(int characterId, bool shouldIgnore) { }
}
