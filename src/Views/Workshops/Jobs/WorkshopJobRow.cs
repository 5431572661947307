/*
 * Shows one job level of a workshop as a row in a list and keeps it in step with the job's state.
 * Build creates the objects, Init ties them to a workshop and level and fills in what doesn't
 * depend on the state, and Refresh sets the colours, visibility and button text for the current
 * state. Tick then moves the progress bar while the job runs, and calls Refresh once the job has
 * left that state. Init must come before Refresh, and Tick does nothing until a Refresh has seen a
 * running job.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Artifacts;
using Game.Characters;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Tooltips;
using Game.Sounds;
using Game.StaticData;
using Game.StaticData.Tables;
using Game.Summons;
using Game.Widgets.Audio;
using Game.Widgets.Timers;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Workshops.Jobs;

/// A level of a workshop's jobs: its results, its duration and the currently possible action.
public sealed class WorkshopJobRow : Component
{
    public const float Width = 640, Height = 170;

    [Inject] readonly WorkshopConfig plan = null!;
    [Inject] readonly ISummonDefinitions definitions = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly IAudioManager audio = null!;
    Workshop workshop = null!;
    /// <summary>
    /// The state at the last Refresh, or null after Init. Refresh compares it with the new state to
    /// notice a job that has just finished, and Tick uses it to skip rows without a running job.
    /// </summary>
    WorkshopJobState? shown;
    int level;

    public required SpriteGraphic plate { get; init; }
    public required SpriteGraphic banner { get; init; }
    public required SpriteGraphic bannerIcon { get; init; }
    public required Label levelText { get; init; }
    public required Label titleText { get; init; }
    public required Label subtitleText { get; init; }
    public required SceneObject content { get; init; }
    public required SceneObject time { get; init; }
    public required Label timeText { get; init; }
    public required ProgressBar slider { get; init; }
    public required SceneObject levelLockedContainer { get; init; }
    /// A grey ground below the row's texts, shown while another level's job occupies the workshop.
    public required SceneObject busyLockedContainer { get; init; }
    public required Label levelLockedText { get; init; }
    public required ActionButton actionButton { get; init; }

    /// <summary>
    /// Creates the row with empty texts. The anvil on the banner is a default that forge rows keep,
    /// while ShowSummon replaces it with the summon's own icon.
    /// </summary>
    public static WorkshopJobRow Build(ISceneElement list)
    {
        var plate = list.Paint(new RowBackground(RowState.Open)).Center(Width, Height);
        var busy = plate.Paint("Busy", new RowBackground(RowState.Taken)).Fill().Object;
        var banner = plate.Child("Banner").Add(new SpriteGraphic()).TopLeft(88, 140, x: 12, y: -4);
        var time = plate.Child("Time").BottomLeft(170, 34, x: 110, y: 14);
        time.Icon("clock", 30).Left();
        var locked = plate.Child("Locked").BottomLeft(330, 44, x: 110, y: 12);
        locked.Icon("lock", 38).Left();
        var button = plate.ActionButton("", Palette.Yellow, textSize: 27).BottomRight(176, 66, x: -14, y: 14);
        button.Label.AutoSize(17);
        button.Object.Name = "Order";
        return plate.Object.Add(new WorkshopJobRow
        {
            plate = plate,
            banner = banner,
            bannerIcon = banner.Icon("anvil", 56).Move(y: 26),
            levelText = banner.Text("", TextStyles.Title(32)).AutoSize(22).Center(66, 40, y: -22),
            titleText = plate.Text("", TextStyles.Strong(28)).Aligned(Align.Start).AutoSize(19).TopLeft(Width - 130, 38, x: 112, y: 8),
            subtitleText = plate.Text("", TextStyles.Quiet(20)).Rich().Aligned(Align.Start).AutoSize(11).TopLeft(Width - 130, 30, x: 112, y: 44),
            content = plate.Child("Content").TopLeft(330, 36, x: 110, y: 77),
            time = time,
            timeText = time.Text("", TextStyles.Strong(24)).Aligned(Align.Start).Left(130, 34, x: 36),
            slider = plate.ProgressBar(BarColor.Time, part: 0, textSize: 21).BottomLeft(320, 34, x: 112, y: 14),
            levelLockedContainer = locked,
            busyLockedContainer = busy,
            levelLockedText = locked.Text("", TextStyles.Body(23)).Aligned(Align.Start).AutoSize(16).Left(280, 40, x: 46),
            actionButton = button,
        });
    }

    /// <summary>
    /// Can be called again to reuse the row for another job. Resetting the shown state keeps the
    /// finishing sound from playing for a change between two different jobs.
    /// </summary>
    public void Init(Workshop owner, int jobLevel)
    {
        (workshop, level, shown) = (owner, jobLevel, null);
        levelText.Text = level.IntToRoman();
        // Removes the icons of an earlier Init, since the methods below only add new ones.
        content.Clear();
        // Job levels start at 1 but the forge's list starts at 0, so level 1 reads Levels[0].
        // Summon workshops look up their configuration by the level itself.
        if (workshop is SummonWorkshop summons) ShowSummon(summons.ConfigOf(level));
        else ShowGear(plan.Forge.Levels[level - 1]);
    }

    public void Refresh()
    {
        var (state, before) = (workshop.GetActiveStateForLevel(level), shown);
        shown = state;
        // Plays only if this row itself has shown the job running. A job that is already finished
        // at the first Refresh stays silent, because the earlier state is then null.
        if (before == WorkshopJobState.Running && state == WorkshopJobState.Ready) audio.PlayRawClip(Effects.Done);
        var look = state switch
        {
            WorkshopJobState.Ready => RowState.Mine,
            WorkshopJobState.Locked => RowState.Locked,
            WorkshopJobState.Blocked => RowState.Taken,           // blocked by another level's job
            _ => RowState.Open,
        };
        plate.Show(new RowBackground(look));
        busyLockedContainer.SetActive(state == WorkshopJobState.Blocked);
        subtitleText.Style = subtitleText.Style with { Color = TextStyles.QuietOn(look) };
        var texts = WorkshopTexts.Of(workshop.House);
        // The text is only translated while the level is locked, as it is hidden otherwise.
        if (levelLockedContainer.SetActiveState(state == WorkshopJobState.Locked))
            levelLockedText.Text = $"{texts.Keys}.UnlocksAtLevel".Translate(("level", workshop.GetRequiredBuildingLevel(level)));
        // The duration, the lock and the progress bar share the lower left corner, so their
        // conditions must exclude each other: idle or blocked shows the duration, locked the lock,
        // running the bar. A finished job shows none of them.
        time.SetActive(state is WorkshopJobState.Idle or WorkshopJobState.Blocked);
        timeText.Text = TimeFormatter.DigitalClockFormatterWithDays(workshop.SecondsFor(level));
        slider.Object.SetActive(state == WorkshopJobState.Running);
        // A running job keeps its button enabled, since it then offers to skip the remaining time.
        actionButton.Interactable = state is not (WorkshopJobState.Blocked or WorkshopJobState.Locked);
        actionButton.Color = state switch { WorkshopJobState.Ready => Palette.Green, WorkshopJobState.Running => Palette.Blue, _ => Palette.Yellow };
        actionButton.Text = (state switch
        {
            WorkshopJobState.Running => "General.Skip",
            WorkshopJobState.Ready => $"{texts.Keys}.Collect",
            _ => texts.Start,
        }).Translate();
        // Fills the progress bar at once, so that a row that has just switched to running doesn't
        // show old values until the next update.
        Tick();
    }

    /// Updates the progress bar and the remaining time of the workshop's running job.
    public void Tick()
    {
        // Relies on the state from the last Refresh, so a job that has started since then isn't
        // noticed here.
        if (shown != WorkshopJobState.Running) return;
        var (total, left) = (workshop.GetTotalSecondsForLevel(level), workshop.GetSecondsRemainingForLevel(level));
        // The cast avoids whole-number division, which would drop the fraction. With 200 seconds
        // in total and 50 left, the part is 1 - .25 = .75.
        slider.Part = Math.Clamp(1 - left / (float)total, 0, 1);
        TimeFormatter.DigitalClockFormatterWithDaysTo(slider.Label, left);
        // Reads the state again, as the job may have ended since the last Refresh. Refresh calls
        // Tick in turn, but that call returns at once because the newly stored state is no longer
        // running.
        if (workshop.GetActiveStateForLevel(level) != WorkshopJobState.Running) Refresh();
    }

    void ShowGear(WorkshopConfig.ForgeLevelConfig gear)
    {
        banner.Show(new BannerCloth(Palette.Rarity(gear.HighestRarity)));
        titleText.Text = "Forge.ListItem.Title".Translate(("level", level));
        // Rarities with a probability of 0 are left out, so the subtitle names only those that the
        // job can bring.
        subtitleText.RichText = "Forge.ListItem.Subtitle".Translate(
            ("rarities", Names(gear.CategoryProbabilityMap.Where(entry => entry.Value > 0).Select(entry => entry.Key))));
        // The tooltip lists the possible sets whose rarity has a chance above 0 at this level.
        // OfType also drops ids for which no set data was found.
        Amount("star", gear.RankWeights.ToRangeString(), x: 0, () => ArtifactTooltips.CreateTooltipPossibleSets(
            gear.RankWeights.ToRangeString(),
            plan.Forge.PossibleSetIds.Select(set => DataLoader.GetArtifactSetDataById(set.Value))
                .OfType<ArtifactSetData>().Where(set => gear.CategoryProbabilityMap[set.Rarity] > 0),
            isAccessories: false));
        // Left out entirely if no weight is above 0, rather than shown as an empty amount.
        if (gear.ExtraSubModifierWeights.Any(hammers => hammers.Value > 0))
            Amount("hammers", gear.ExtraSubModifierWeights.ToRangeString(), x: 130, ArtifactTooltips.ForHammers);
    }

    void ShowSummon(SummonConfigData? summon)
    {
        // Without a configuration, the banner and texts stay as they were, and the content stays
        // empty after Init has cleared it.
        if (summon is null) return;
        // Filtering the fixed order, not the map, keeps the icons in the same sequence on each
        // row. If the map is null, the comparison is false and no rarity remains.
        ObjectRarity[] rarities = [.. ObjectRarityExtension.OBJECT_RARITY_ORDER.Where(rarity => summon.categoryProbabilityMap?[rarity] > 0)];
        banner.Show(new BannerCloth(summon.Tint.ToRgbColor()));
        bannerIcon.ShowIcon(definitions.SafelyGetIcon(summon.iconSpriteIndex));
        titleText.Text = summon.DisplayName;
        subtitleText.RichText = summon.IsDragonSummon
            ? "DragonPit.HatchConfig.Description".Translate(("possibleRarities", Names(rarities))) : summon.DescriptionText;
        foreach (var (index, rarity) in rarities.Index())
        {
            // Icons are 40 wide and start 46 apart, which leaves a gap of 6: the third one starts
            // at 92.
            var mark = content.Icon($"rarity-{rarity}".ToLowerInvariant(), 40).Left(x: index * 46);
            mark.Clickable().Clicked += () => tooltips.ShowTooltipUsingPayload(new(mark.Object, new()
            {
                Title =
                    summon.IsDragonSummon ? GameConsts.General.RarityNameWithStyle(rarity) : GameConsts.General.WrapInRarityStyle(rarity.Translate(), rarity),
                Description = (summon.IsDragonSummon ? "HeroCard.RarityTooltipMessageDragon" : "HeroCard.RarityTooltipMessage").Translate(),
            }));
        }
    }

    /// <summary>
    /// Adds an icon with an amount that opens a tooltip. The card is a function so that its
    /// contents are only put together on a click, not for each row that is filled.
    /// </summary>
    void Amount(string icon, string amount, float x, Func<InfoTooltipProperties> card)
    {
        var sign = content.Child("Amount").Add(new TouchArea()).Left(120, 40, x: x);
        sign.Icon(icon, 36).Left();
        sign.Text(amount, TextStyles.Strong(25)).Aligned(Align.Start).Left(80, 36, x: 42);
        sign.Clickable().Clicked += () => tooltips.ShowTooltipUsingPayload(new(sign.Object, card()));
    }

    static string Names(IEnumerable<ObjectRarity> rarities) => GameConsts.GeneralStrings.Commas(rarities.Select(GameConsts.General.RarityNameWithStyle));
}
