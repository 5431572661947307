/*
 * Lays out a button for each language in two columns and reports taps through Tapped; changing the
 * language is left to the subscriber. Background and tick compare their language with the current
 * one, so the mark follows a change.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;
using Infrastructure.Localization;

namespace Game.Languages;

/// The list of languages, each with its own name. The current one is marked.
public sealed class LanguageGrid : Component
{
    /// <summary>
    /// Seven rows: 7 * 67 - 8 + 28 = 489. With two columns that leaves room for 14 languages.
    /// </summary>
    public const float Width = 584, Height = 7 * (CellHeight + Gap) - Gap + 2 * Margin;
    const float CellHeight = 59, Gap = 8, Margin = 14;

    public event Action<GameLanguages>? Tapped;

    public static LanguageGrid Build(ISceneElement parent)
    {
        var field = parent.SunkField().Top(Width, Height);
        var grid = field.Object.Add(new LanguageGrid());
        foreach (var language in Enum.GetValues<GameLanguages>()) Cell(field, language).Clicked += () => grid.Tapped?.Invoke(language);
        return grid;
    }

    static Button Cell(ISceneElement field, GameLanguages language)
    {
        const float width = (Width - Gap) / 2 - Margin;
        var (chosen, other, tick) = (new RowBackground(RowState.Mine), new RowBackground(RowState.Open), new IconPicture("tick"));
        // The enum value sets the place: 5 gives row 2, column 1, so x = 14 + 282 = 296 and y = 14
        // + 2 * 67 = 148. A gap in the values would leave an empty cell.
        var (row, column) = Math.DivRem((int)language, 2);
        var cell = field.Paint("Language", () => Texts.Language == language ? chosen : other)
            .TopLeft(width, CellHeight, x: Margin + column * (width + Gap), y: Margin + row * (CellHeight + Gap));
        cell.Text(language.GetOwnName(), TextStyles.Strong(25)).Aligned(Align.Start).Left(200, CellHeight, x: 18);
        cell.Object.Add(new Tick(cell.Paint(tick).Right(50, 50, x: -8).Object, language));
        return cell.Clickable();
    }

    /// <summary>
    /// Sits on the cell and not on the sign that it switches. On the sign, it would turn itself off
    /// and miss the next change.
    /// </summary>
    sealed class Tick(SceneObject sign, GameLanguages language) : Component
    {
        protected override void OnEnable()
        {
            ListenWhileOn<LanguageChangedSignal>(Show);
            Show();
        }

        void Show() => sign.SetActive(Texts.Language == language);
    }
}
