namespace Game.Battles;

public sealed partial class BattleInfo
{
    bool? wasAutoBattleUsed, wasEntirelyAutoBattle;

    public ButtonState AutoButtonState { get; set; } = ButtonState.Enabled;

    /// True if the battle is simulated without being shown.
    public bool IsQuickBattle { get; set; }

    /// True if the battle is part of a series of automatically repeated battles.
    public bool IsMultiBattle { get; set; }

    /// True if the auto-battle was used at any time during this battle. Can't be reset. Null if unknown.
    public bool? WasAutoBattleUsed
    {
        get => wasAutoBattleUsed;
        set => wasAutoBattleUsed |= value;
    }

    /// True if the player has left all actions of this battle to the auto-battle. Once false, it stays so. Null if unknown.
    public bool? WasEntirelyAutoBattle
    {
        get => wasEntirelyAutoBattle;
        set => wasEntirelyAutoBattle = wasEntirelyAutoBattle == false ? false : value;
    }

    public void ResetAutoFlags(bool? autoState) => wasAutoBattleUsed = wasEntirelyAutoBattle = autoState;
}
