/*
 * Fills the health bar and the stat buttons from a character. Setup can be called again for
 * another character and overwrites what was shown, while OnCreate attaches the tooltip handlers to
 * the same buttons. The two share isDragon, which Setup stores and the handlers read.
 */
using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Characters;
using Game.Kit;
using Game.Screens.Tooltips;
using Game.StaticData.Icons;
using Infrastructure.Formatting;
using Infrastructure.Wiring;

namespace Game.Battles.Hud.Info;

/// Health and the numbers that count in a battle: green or red where the battle has changed them. Each explains itself when it is tapped.
public sealed class CharacterInfoPanelStats : Component
{
    IInfoTooltipManager infoTooltipManager = null!;
    /// <summary>
    /// Read when a stat is tapped, not when the handler is attached, so the tooltip fits the
    /// character of the latest Setup.
    /// </summary>
    bool isDragon;

    public sealed record Stat(CharacterStatType Type, Button Button, Painting Icon, Label Value);

    public required ProgressBar HealthBar { get; init; }
    public required Stat[] Stats { get; init; }

    [Inject]
    public void Construct(IInfoTooltipManager infoTooltipManager) => this.infoTooltipManager = infoTooltipManager;

    public void Setup(ICharacter character, bool isEnemy)
    {
        isDragon = character.IsDragon;
        (HealthBar.Color, HealthBar.Part) = (isEnemy ? BarColor.Enemy : BarColor.Ally, character.HealthPercentage);
        HealthBar.Label.Text = $"{character.CurrHealth.ToGameString()} / {character.MaxHealth.ToGameString()}";
        foreach (var stat in Stats)
        {
            var value = character.GetStatValueByType(stat.Type);
            // Compares with the value under the PreContext filter: 120 now against 100 gives 20
            // and green, 80 gives -20 and red. For dragons the difference is fixed at 0, so their
            // numbers stay cream.
            var change = isDragon ? 0 : value - character.GetStatValueByType(stat.Type, StatFilter.PreContext);
            stat.Value.Text = value.ToGameString(GameStringShortenFormatCondition.From10K);
            stat.Value.Style = stat.Value.Style with { Color = change > 0 ? BarColor.Ally.Light : change < 0 ? BarColor.Enemy.Light : Palette.Cream };
            // This icon depends on the character's movement type, so it is set anew with each
            // Setup.
            if (stat.Type == CharacterStatType.MovementRange) stat.Icon.ShowIcon(CharacterStatsConfig.GetMovementSprite(character.MovementType));
        }
    }

    protected override void OnCreate()
    {
        foreach (var stat in Stats)
            stat.Button.Clicked += () => infoTooltipManager.ShowTooltipUsingPayload(infoTooltipManager.CreatePayloadForStat(stat.Type, stat.Icon.Picture, stat.Button.Object, isDragon: isDragon));
    }
}
