using Game.Battles.Map;
using Infrastructure.Content;

namespace Game.Widgets.Backgrounds;

/// The landscape of each scenery, and which height of it each kind of panel shows: 0 is its foot, 1 the sky.
[Table("looks/panel-backgrounds.json", IsReadAlone = true)]
public sealed record PanelBackgroundsData(IReadOnlyDictionary<BattleScenery, string> backgrounds, IReadOnlyDictionary<string, float> configs)
{
    public static PanelBackgroundsData All { get; } = ContentFile.Table<PanelBackgroundsData>();
}
