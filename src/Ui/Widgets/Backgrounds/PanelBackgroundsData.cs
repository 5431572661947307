using Game.Battles.Map;
using Infrastructure.Content;

namespace Game.Widgets.Backgrounds;

/// The landscape for each scenery, and the part of it that each type of panel shows as its background, such as the news. 0 is the lower end, 1 the upper one.
[Table("looks/panel-backgrounds.json", IsReadAlone = true)]
public sealed record PanelBackgroundsData(IReadOnlyDictionary<BattleScenery, string> backgrounds, IReadOnlyDictionary<string, float> configs)
{
    public static PanelBackgroundsData All { get; } = ContentFileReader.Table<PanelBackgroundsData>();
}
