/*
 * Shows the hero named by a calendar's HeroBanner, with a title, a rarity badge and up to three
 * highlighted abilities over a background. Build creates the parts with a fixed number of
 * highlight rows, and Init fills or hides them for a calendar. That calendar must have a
 * HeroBanner, which DailyCalendarView checks before it calls Init. DailyCalendarView also handles
 * the clicks on the button.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Avatars;
using Game.Avatars.Slots;
using Game.Battles.Hud.Abilities;
using Game.Characters;
using Game.Kit;
using Game.Widgets.Backgrounds;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.DailyCalendar;

/// The hero that the player gets on the last day of a calendar of daily rewards, with his abilities and his homeland.
public sealed class DailyCalendarHeroBannerView : Component
{
    public const float Width = 632, Height = 330;
    const float HeroScale = 2.35f, HeroWidth = 240, HeroHeight = 304, SkillSize = 62, Left = 22, TitleWidth = 374, HighlightWidth = 324;
    const int MaxHighlights = 3;

    [Inject] readonly ICharacterFactory characters = null!;
    [Inject] readonly IHeroesMemoryPool heroes = null!;

    public required PanelBackgroundsLoader scenery { get; init; }
    public required LoadCharacterAvatar hero { get; init; }
    public required Label title { get; init; }
    public required SimpleBadgeView rarityLabel { get; init; }
    public required IReadOnlyList<(AbilitySelectionItem Skill, Label Text)> highlights { get; init; }
    public required Button button { get; init; }

    public static DailyCalendarHeroBannerView Build(ISceneElement parent)
    {
        var banner = parent.Viewport();
        var scenery = banner.Child("Scenery").Fill(inset: -2).Add(new PanelBackgroundsLoader { configName = "calendar" });
        banner.LeftShade();
        var hero = banner.Child("Feet").Bottom(0, 0, x: 196, y: 20).Add(new LoadCharacterAvatar());
        var view = new DailyCalendarHeroBannerView
        {
            scenery = scenery,
            hero = hero,
            title = banner.Text("", TextStyles.Title(38)).Aligned(Align.Start).AutoSize(22).TopLeft(TitleWidth, 52, x: Left, y: 12),
            rarityLabel = banner.Tag("", Palette.Purple).TopLeft(x: Left, y: 68),
            highlights =
            [
                .. Enumerable.Range(0, MaxHighlights).Select(index =>
                {
                    // Each row takes 62 plus a gap of 8, so the three rows start at 112, 182 and
                    // 252. The last one ends at 314, within the banner's height of 330.
                    var row = banner.Child("Highlight").TopLeft(HighlightWidth, SkillSize, x: Left, y: 112 + index * (SkillSize + 8));
                    return (row.AbilityItem(SkillSize).Left(SkillSize, SkillSize), row.Text("", TextStyles.Bright(24)).Wrapped()
                        .Aligned(Align.Start).AutoSize(16).Left(HighlightWidth - SkillSize - 12, SkillSize, x: SkillSize + 12));
                }),
            ],
            button = banner.Child("Card").Add(new TouchArea()).Right(250, Height).Touchable().WithClickSound(),
        };
        return banner.Object.Add(view);
    }

    public void Init(DailyCalendarData calendar)
    {
        var banner = calendar.HeroBanner!;
        scenery.ShowBackground(banner.Background, shouldFadeIntoView: true).Forget();
        title.Text = Text(calendar, "Title");
        // A Hero of 0 or less stands for no hero. The null then hides the rarity badge and all
        // highlight rows and clears the avatar.
        var shown = banner.Hero > 0 ? characters.CreateCharacterForPreviewAgnostic(banner.Hero) : null;
        rarityLabel.Object.SetActive(shown is not null);
        if (shown is not null) rarityLabel.Init(shown.Rarity.Translate(), Palette.Rarity(shown.Rarity));
        // The avatar is loaded only if another hero is displayed, so a repeated Init for the same
        // hero doesn't load it again.
        if (shown is null) hero.ClearCharacter();
        else if (hero.CharacterBaseId != shown.BaseId)
            hero.LoadFromPool(DestroyToken, heroes, shown.BaseId, nameof(DailyCalendarHeroBannerView), shown, shouldLookRight: false, HeroScale,
                shouldIgnoreLruCap: true, room: new(HeroWidth, HeroHeight)).Forget();
        foreach (var (index, (skill, text)) in highlights.Index())
        {
            // The highlight's ID is looked up among both abilities and traits. A missing hero, a
            // list with fewer entries than rows, or an unknown ID gives null.
            var ability = shown?.ContextData is { } all && index < banner.Highlights.Count
                ? all.AllCharacterAbilities.Concat(all.AllCharacterTraits).FirstOrDefault(known => known.AbilityFixedData.Id == banner.Highlights[index])
                : null;
            // The parent is the row that holds both the icon and the text, so one call hides or
            // shows the two together. The rest of the loop relies on an ability that isn't null.
            if (!skill.Object.Parent!.SetActiveState(ability is not null)) continue;
            skill.Init(ability!, AbilitySelectionPanel.PanelType.Tooltip, shouldDisplayCounterOverlays: false);
            text.Text = Text(calendar, $"Highlight{index}");
        }
    }

    protected override void OnDisable() => hero.ClearCharacter();

    /// <summary>
    /// For a calendar named "Spring", the first highlight's key is
    /// "DailyCalendar.Spring.HeroBanner.Highlight0", so a calendar's name must match its
    /// translation keys.
    /// </summary>
    static string Text(DailyCalendarData calendar, string part) => $"DailyCalendar.{calendar.Name}.HeroBanner.{part}".Translate();
}
