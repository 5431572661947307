/*
 * Writes a character's health and stats to their labels, marks changed values and opens a tooltip
 * for a clicked one. Setup remembers the character in shown, and the click handlers from OnCreate
 * read it later, so they explain whoever was set up last. Which stats appear is up to the code
 * that builds the panel and fills Stats.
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

/// A character's health and battle stats. Stats that the battle has changed are green or red. A click explains a stat.
public sealed class CharacterBattleStatsPanel : Component
{
    [Inject] readonly IInfoTooltipManager infoTooltipManager = null!;
    /// <summary>
    /// Null until the first Setup, and clicks do nothing until then.
    /// </summary>
    ICharacter? shown;

    public sealed record Stat(CharacterStatType Type, Button Button, SpriteGraphic Icon, Label Value);

    public required ProgressBar HealthBar { get; init; }
    public required Button HealthButton { get; init; }
    public required Stat[] Stats { get; init; }

    public void Setup(ICharacter character, bool isEnemy)
    {
        shown = character;
        (HealthBar.Color, HealthBar.IsNotched, HealthBar.Part) = (isEnemy ? BarColor.Enemy : BarColor.Ally, isEnemy, character.HealthPercentage);
        // Reads like 80/120. An arrow in front of it is about the maximum, not the current health.
        HealthBar.Label.Text = $"{character.CurrHealth.ToGameString()}/{character.MaxHealth.ToGameString()}";
        Color(HealthBar.Label, CharacterStatType.MaxHealth);
        foreach (var stat in Stats)
        {
            stat.Value.Text = character.GetStatValueByType(stat.Type).ToGameString();
            Color(stat.Value, stat.Type);
            if (stat.Type == CharacterStatType.MovementRange) stat.Icon.ShowIcon(CharacterStatsConfig.GetMovementSprite(character.MovementType));
        }

        // Needs the label's text to be set first, because it puts the arrow before it. A value of
        // 120 that was 100 without the battle's context becomes ▲120. Dragons count as unchanged.
        // The colour is also set when nothing changed, to clear that of the previous character.
        void Color(Label label, CharacterStatType stat)
        {
            var change = character.IsDragon ? 0 : character.GetStatValueByType(stat) - character.GetStatValueByType(stat, StatFilter.PreContext);
            if (change != 0) label.Text = $"{(change > 0 ? '▲' : '▼')}{label.Text}";
            label.Style = label.Style with { Color = change > 0 ? BarColor.Ally.Light : change < 0 ? BarColor.Enemy.Light : Palette.Cream };
        }
    }

    protected override void OnCreate()
    {
        // Picture is read at the time of the click, so the movement tooltip gets the icon that
        // Setup chose last.
        foreach (var stat in Stats) stat.Button.Clicked += () => Explain(stat.Type, stat.Icon.Picture, stat.Button.Object);
        HealthButton.Clicked += () => Explain(CharacterStatType.MaxHealth, icon: null, HealthButton.Object);
    }

    void Explain(CharacterStatType stat, StaticSprite? icon, SceneObject owner)
    {
        if (shown is not null) infoTooltipManager.ShowTooltipUsingPayload(infoTooltipManager.CreatePayloadForStatOf(shown, stat, icon, owner));
    }
}
