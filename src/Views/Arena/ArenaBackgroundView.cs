using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art;
using Game.Art.Landscapes;
using Game.Characters;
using Game.Kit.Surfaces;
using Infrastructure.Wiring;

namespace Game.Arena;

/// The background of an arena: its building, or in the raids arena the tower of the day's class.
public sealed class ArenaBackgroundView : Component
{
    /// The colours of the grass that continues below the landscape of the raids arena, and of the flags on its tower, for each hero class.
    static readonly Dictionary<CharacterClasses, (RgbColor Grass, RgbColor Flag)> colors = new()
    {
        [CharacterClasses.Faith] = (0x7FBF56, 0xFFC53D),
        [CharacterClasses.Force] = (0x8AA048, 0xF0524F),
        [CharacterClasses.Wisdom] = (0x3F8A72, 0x3FA9F5),
        [CharacterClasses.Valor] = (0x52A862, 0x1FB8A6),
    };

    const float SceneHeight = 1611, FortHeight = 928;
    static readonly RgbColor sand = 0xC9905A;

    [Inject] readonly ArenaRules mode = null!;
    CharacterClasses? shown;

    public required SpriteGraphic landscape { get; init; }
    public required SceneObject tower { get; init; }

    /// The plain ground that continues below the landscape on the arena's screen.
    public required SpriteGraphic background { get; init; }

    public static SpriteGraphic Background(SceneObject page) => page.Paint(new PlainBackground(sand)).FillWindow();

    public static ArenaBackgroundView Build(SceneObject header, SpriteGraphic background, bool isRaids) => header.Add(new ArenaBackgroundView
    {
        background = background,
        landscape = header.Paint(new LandscapePicture(isRaids ? "fort-faith" : "arena")).WithMotion()
            .DockTop(isRaids ? FortHeight : SceneHeight).FromEdgeToEdge(),
        tower = header.Child("Tower").Top(0, 0, y: 500),
    });

    public void Refresh()
    {
        if (mode.Stats.ActiveClass is not { } today || today == shown) return;
        shown = today;
        var (grass, flag) = colors[today];
        landscape.Show(new LandscapePicture($"fort-{today.ToString().ToLowerInvariant()}"));
        background.Show(new PlainBackground(grass));
        tower.Clear().Prop("tower-3", zoom: .95f, new Dictionary<string, RgbColor> { ["flag"] = flag });
    }

    protected override void OnEnable()
    {
        ListenWhileOn(() => mode.Stats.OnCycleInProgress += HandleCycle, () => mode.Stats.OnCycleInProgress -= HandleCycle);
        Refresh();
    }

    void HandleCycle(bool isNewSinceLastSession, DateTime endDate) => Refresh();
}
