using Game.Characters.Definitions;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Fusion;

/// All fusion events, in which the player gives several heroes to get another hero or a dragon. Includes those of seasons.
public interface IFusionEvents
{
    IReadOnlyList<FusionEventConfig> Events { get; }
    IReadOnlyList<DragonFusionEventConfig> DragonEvents { get; }
}

[Table("fusions/fusions.json")]
public sealed class FusionEventsObject : IFusionEvents
{
    public IReadOnlyList<FusionEventConfig> Events { get; init; } = [];
    public IReadOnlyList<DragonFusionEventConfig> DragonEvents { get; init; } = [];
}

/// The steps of the fusion events for dragons. In each step, the player gives heroes and gets shards of the dragon.
[Table("fusions/dragon-ladders.json")]
public sealed class DragonFusionEventTemplatesConfigObject
{
    public PerRarityData<DragonFusionEventTemplate?> PerRarityDragonFusionEventTemplateObjects { get; init; } = new();
    public DragonFusionEventTemplate? LegendaryValorDragonFusionEventTemplateObject { get; init; }

    public DragonFusionEventTemplate? TemplateFor(CharacterBaseData dragon) => DragonFusionUtils.ShouldUseClassRestriction(dragon)
        ? LegendaryValorDragonFusionEventTemplateObject
        : PerRarityDragonFusionEventTemplateObjects[dragon.Rarity];
}
