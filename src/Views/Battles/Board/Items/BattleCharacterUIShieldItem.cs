/*
 * Shows a fixed shield icon without background or number, and explains shields on a click.
 */
using Game.Screens.Tooltips;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Battles.Board.Items;

/// Shows that a character has shields. A click explains them.
public sealed class BattleCharacterUIShieldItem : BattleCharacterUIBaseItem
{
    protected override string IconName => "defense";
    protected override string? BackgroundColor => null;

    protected override InfoTooltipProperties CreateTooltip()
        => new() { Title = "Battle.Label.Shield".Translate(), Description = GameConsts.InfoTooltips.SHIELD_DESCRIPTION };

    /// <summary>
    /// Nothing here depends on a character, so the icon is drawn once on creation and needs no
    /// Init.
    /// </summary>
    protected override void OnCreate() => RefreshDisplay();
}
