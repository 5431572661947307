namespace Game.Battles;

public sealed partial class BattleInfo
{
    bool? wasAutoBattleUsed, wasEntirelyAutoBattle;

    public ButtonState AutoButtonState { get; set; } = ButtonState.Enabled;

    /// Fought at once, with nothing to look at.
    public bool IsQuickBattle { get; set; }

    /// One of a series.
    public bool IsMultiBattle { get; set; }

    /// Once true it stays so. Null means that nobody knows.
    public bool? WasAutoBattleUsed
    {
        get => wasAutoBattleUsed;
        set => wasAutoBattleUsed |= value;
    }

    /// Once false it stays so.
    public bool? WasEntirelyAutoBattle
    {
        get => wasEntirelyAutoBattle;
        set => wasEntirelyAutoBattle = wasEntirelyAutoBattle == false ? false : value;
    }

    public void ResetAutoFlags(bool? autoState) => wasAutoBattleUsed = wasEntirelyAutoBattle = autoState;
}
