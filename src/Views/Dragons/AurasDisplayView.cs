/*
 * Lays out a fixed set of aura tiles in a row and fills them from a character. Build creates the
 * tiles once, and Setup reuses them, hiding those that aren't needed.
 */
using Engine;
using Engine.Building;
using Engine.Layout;
using Engine.Typography;
using Game.Battles;
using Game.Characters;
using Infrastructure.Wiring;

namespace Game.Dragons;

/// A row with the auras of a character, at most four.
public sealed class AurasDisplayView : Component
{
    const int Tiles = 4;

    [Inject] readonly IBattleOrchestrator battles = null!;

    public required AuraDisplayItemView[] items { get; init; }

    public static AurasDisplayView Build(ISceneElement parent)
    {
        var row = parent.Child("Auras").Add(new Row { Spacing = 12, Align = Align.Start }).Center(596, 120);
        return row.Object.Add(new AurasDisplayView { items = [.. Enumerable.Range(0, Tiles).Select(_ => AuraDisplayItemView.Build(row))] });
    }

    public void Setup(ICharacter character, bool shouldShowMaxValues, bool shouldHideLockedAuras)
    {
        foreach (var (i, item) in items.Index())
        {
            // Null if the character has fewer auras than there are tiles, which hides the tile.
            // Auras beyond the last tile are not shown.
            var aura = character.ContextData.AllCharacterAuras.ElementAtOrDefault(i);
            if (!item.Object.SetActiveState(aura is not null && !(shouldHideLockedAuras && aura.IsLocked(character)))) continue;
            // Only true during a battle in progress. An aura without a condition gives null, which
            // is not equal to false, so it never counts as idle.
            var isIdle = battles.currBattleInfo is { status: BattleStatus.InProgress } battle && aura!.Condition?.IsValidInBattle(character, battle) == false;
            item.Init(character, aura!, shouldShowApplicableFooter: isIdle, character.AuraModifier, shouldShowMaxValues);
        }
    }
}
