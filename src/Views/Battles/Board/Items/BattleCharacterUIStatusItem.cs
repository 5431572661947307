/*
 * Shows one status and its remaining turns through the base class, which reads the overridden
 * properties on each refresh. Init may be called repeatedly with the current values, and the same
 * object can be reused for another status.
 */
using Game.Characters.Statuses;
using Game.Screens.Tooltips;
using Game.Wording.Abilities;
using static Game.StaticData.Colors.ColorsLibraryConsts.Battle;

namespace Game.Battles.Board.Items;

/// The icon of a status with its remaining turns.
public sealed class BattleCharacterUIStatusItem : BattleCharacterUIBaseItem
{
    /// <summary>
    /// Null hides the number.
    /// </summary>
    int? durationLeft;

    public CharacterStatusBaseData? Status { get; private set; }

    protected override string? IconName => Status?.IconRef;
    protected override bool IsHarm => Status is { IsBuff: false };
    protected override int? DurationLeft => durationLeft;

    protected override string? BackgroundColor => Status switch
    {
        null => null,
        { IsBuff: true } => Status.IsPrefixedStatus ? STATUS_PREFIX_BUFF_200 : STATUS_BUFF_200,
        _ => Status.IsPrefixedStatus ? STATUS_PREFIX_DEBUFF_200 : STATUS_DEBUFF_200,
    };

    public void Init(CharacterStatusBaseData status, int? durationLeft)
    {
        // Skips redrawing when neither the status nor its duration has changed.
        if (status == Status && durationLeft == this.durationLeft) return;
        (Status, this.durationLeft) = (status, durationLeft);
        RefreshDisplay();
    }

    /// <summary>
    /// A status without a name or description has no tooltip, so clicking it does nothing. The
    /// description is only created if there is a name.
    /// </summary>
    protected override InfoTooltipProperties? CreateTooltip()
        => Status is { LocalizedName: not "" and var name } && Status.CreateDescription() is not "" and var description
            ? new() { Title = name, Description = description, AuxiliaryData = Status }
            : null;
}
