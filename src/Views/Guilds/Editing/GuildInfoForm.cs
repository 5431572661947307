/*
 * Keeps a draft of a guild in step with the controls that edit it. InitWithGuildData replaces the
 * draft and fills the controls; from then on the handlers connected in OnCreate write each change
 * into it. Steppers, region and banner redraw through RefreshDisplay, while name and tag update
 * IsSubmittable. The tag follows the name until the player enters one. The owner reads GuildData
 * and IsSubmittable when it wants to send the guild.
 */
using Engine;
using Engine.Input;
using Engine.Typography;
using Game.Guilds.Banners;
using Game.Guilds.Regions;
using Game.Kit;
using Game.Players;
using Game.Screens.Tooltips;
using Game.Widgets.FloatingLabels;
using Game.Wording;
using Infrastructure.Chance;
using Infrastructure.Cloud;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Game.Guilds.Editing;

/// The settings of a guild. Changes a copy, which is only applied when the server has accepted it.
public sealed class GuildInfoForm : Component
{
    /// <summary>
    /// The tag lengths serve the input limit, the generated tag and the check in UpdateSubmittable,
    /// so these agree.
    /// </summary>
    public const int LongestName = 30, LongestDescription = 500, MIN_TAG_LENGTH = 3, MAX_TAG_LENGTH = 5;
    const int POWER_INTERVAL = 10000;

    /// <summary>
    /// Enum.GetValues sorts by numeric value, not by declaration, and this order is the one the
    /// arrows follow.
    /// </summary>
    static readonly AutoKickOutLimit[] KICK_OUT_LIMIT_OPTIONS = Enum.GetValues<AutoKickOutLimit>();

    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly IQuickLabelPopper labels = null!;
    [Inject] readonly ISimulatedPlayersContent words = null!;
    /// <summary>
    /// Also true for a tag that came with the guild. Emptying the field resets it, and the next
    /// change of the name fills the tag again.
    /// </summary>
    bool didUserEditTagManually;
    /// <summary>
    /// Strength of the local player's army, taken when a guild is loaded and not updated while the
    /// form is open.
    /// </summary>
    int maxAllowedPower;

    public event Action<bool>? onSubmittableChanged;

    public required TextField nameInput { get; init; }
    public required TextField tagInput { get; init; }
    public required TextField descriptionInput { get; init; }
    public required GuildBanner banner { get; init; }
    public required Stepper type { get; init; }
    public required Stepper power { get; init; }
    public required Stepper autoKickOut { get; init; }
    public required ActionButton regionButton { get; init; }
    public required GuildFlag guildFlag { get; init; }
    public required ChooseRegionDialog chooseRegionDialog { get; init; }

    /// A setting that is changed by two arrows, with a button that explains it.
    public sealed record Stepper(ActionButton Left, Label Input, ActionButton Right, Button Info);

    public GuildItemData GuildData { get; private set; } = new();

    public bool IsSubmittable
    {
        get;
        private set
        {
            // Listeners hear only of real changes. As the value starts as false, setting false
            // first raises nothing.
            if (field == value) return;
            field = value;
            onSubmittableChanged?.Invoke(value);
        }
    }

    /// <summary>
    /// A whole step must fit. With a strength of 25000, 10000 can be raised to 20000, but 20000
    /// can't be raised to 30000.
    /// </summary>
    bool CanRaisePower => maxAllowedPower >= GuildData.requiredPower + POWER_INTERVAL;

    /// The initial values for a new guild, with a random banner.
    public static GuildItemData GetDefaultValuesForCreate(IGuildSpritesProvider sprites)
    {
        // No guild id is set below, and that is how GuildCreateEdit recognizes a new guild.
        var parts = sprites.BannerSprites;
        return new()
        {
            displayName = "",
            tag = "",
            description = "",
            regionId = GameConsts.Guilds.DEFAULT_GUILD_REGION_ID,
            joinType = GuildJoinType.Open,
            totalDaysToAutoKick = AutoKickOutLimit.TwoWeeks,
            banner = new()
            {
                shape = AnyOf(parts.Shapes).Value,
                color = GuildBannerSprites.ToBannerColorString(AnyOf(parts.Colors)),
                symbol = AnyOf(parts.Symbols).Value,
            },
        };

        // Needs at least one item, as an empty list has no index to pick.
        static T AnyOf<T>(IReadOnlyList<T> parts) => parts[GameRandom.Next(parts.Count)];
    }

    public void InitWithGuildData(GuildItemData guild)
    {
        GuildData = guild.GetDraft();
        // An existing tag counts as the player's own, so neither loading the guild nor renaming it
        // replaces the tag.
        didUserEditTagManually = !string.IsNullOrEmpty(GuildData.tag);
        nameInput.Text = GuildData.displayName ?? "";
        descriptionInput.Text = GuildData.description ?? "";
        tagInput.Text = GuildData.tag ?? "";
        TryAutoFillTagFromName();
        // Must precede RefreshDisplay, which enables the right power arrow by this value.
        maxAllowedPower = PowerCalculationHelper.CalcArmyStrength(players.LocalPlayer?.AllCharacters, players.LocalPlayer?.AllDragons);
        UpdateSubmittable();
        RefreshDisplay();
    }

    public void ChangeBanner(GuildBannerData newBanner)
    {
        // The object is kept, not copied. GuildEditBannerDialog makes its own copy when it opens
        // again, so unsaved designs don't reach the draft.
        GuildData.banner = newBanner;
        RefreshDisplay();
    }

    public void ShowInvalidTagTooltip() => Explain(tagInput.Object, title: "", "Guilds.GuildTagInvalidTooltip".Translate());
    public void ShowOffensiveTagTooltip() => Explain(tagInput.Object, title: "", "Guilds.GuildTagOffensiveTooltip".Translate());

    /// Creates a guild's tag from the first three letters and digits of its name, or from more if three give an offensive word.
    public static string GenerateTagFromDisplayName(string? name, Func<string, bool> isOffensive)
    {
        // "The Fox" is cut to "THEFO" and gives "THE", or "THEF" if "THE" is offensive. The loop
        // stops at five letters at the latest. A null name gives an empty tag.
        var letters = string.Concat((name ?? "").Where(char.IsLetterOrDigit).Take(MAX_TAG_LENGTH)).ToUpperInvariant();
        // Short names have fewer than three letters to offer: "A!" gives "A", which is too short
        // to be submitted.
        var length = Math.Min(MIN_TAG_LENGTH, letters.Length);
        while (length < letters.Length && isOffensive(letters[..length])) length++;
        return letters[..length];
    }

    protected override void OnCreate()
    {
        (nameInput.Limit, descriptionInput.Limit) = (LongestName, LongestDescription);
        nameInput.AllowSupportedCharacters(labels, isNameInput: true);
        descriptionInput.AllowSupportedCharacters(labels, isNameInput: false);
        (tagInput.Limit, tagInput.Accepts) = (MAX_TAG_LENGTH, char.IsLetterOrDigit);
        tagInput.Refused += () => labels.PopQuickLabel(tagInput, "Guilds.GuildTagInvalidTooltip".Translate(), playSound: false);
        nameInput.Changed += name =>
        {
            // The order matters: the tag is derived from the new name, and the check needs both.
            GuildData.displayName = name;
            TryAutoFillTagFromName();
            UpdateSubmittable();
        };
        tagInput.Changed += tag =>
        {
            GuildData.tag = tag;
            didUserEditTagManually = tag != "";
            UpdateSubmittable();
        };
        descriptionInput.Changed += text => GuildData.description = text;
        Connect(type, StepJoinType, "Guilds.TooltipTypeTile",
            () => "Guilds.TooltipTypeMessage".Translate(("Guilds.Request", "Guilds.Request".Translate()), ("Guilds.Open", "Guilds.Open".Translate())));
        Connect(power, StepPower, "Guilds.TooltipPowerTitle", () => "Guilds.TooltipPowerMessage".Translate());
        Connect(autoKickOut, StepKickOutLimit, "Guilds.TooltipAutoKickOutTitle", () => "Guilds.Tooltip.AutoKickOutMessage".Translate());
        // The right arrow is disabled when the next step would exceed the player's own strength,
        // and a click on it then explains why.
        power.Right.DisabledClicked += () => labels.PopQuickLabel(power.Input, "Guilds.PowerMaxTextPopup".Translate(), playSound: true);
        regionButton.Clicked += () => chooseRegionDialog.InitAndDisplay(GuildData.RegionId, OnRegionPicked);
    }

    protected override void OnEnable()
    {
        UpdateSubmittable();
        // The setter is silent if the value is unchanged, so the current state is announced here
        // each time the form is enabled.
        onSubmittableChanged?.Invoke(IsSubmittable);
    }

    /// <summary>
    /// Connects the arrows to a step of -1 or 1, each followed by a redraw. The explanation is a
    /// function, so it is translated at the click and not when the form is created.
    /// </summary>
    void Connect(Stepper stepper, Action<int> step, string title, Func<string> text)
    {
        stepper.Left.Clicked += () => Step(-1);
        stepper.Right.Clicked += () => Step(1);
        stepper.Info.Clicked += () => Explain(stepper.Info.Object, title.Translate(), text());

        void Step(int direction)
        {
            step(direction);
            RefreshDisplay();
        }
    }

    /// <summary>
    /// Adding 2 keeps the remainder from being negative: from 0, a step of -1 gives (0 - 1 + 2) % 2
    /// = 1. Both arrows thus switch between the values 0 and 1.
    /// </summary>
    void StepJoinType(int direction) => GuildData.joinType = (GuildJoinType)(((int)GuildData.joinType + direction + 2) % 2);
    /// <summary>
    /// Stops at zero: 5000 lowered by one step gives 0, not -5000. The upper limit isn't checked
    /// here but kept by disabling the right arrow.
    /// </summary>
    void StepPower(int direction) => GuildData.requiredPower = Math.Max(0, GuildData.requiredPower + direction * POWER_INTERVAL);

    void StepKickOutLimit(int direction)
    {
        var count = KICK_OUT_LIMIT_OPTIONS.Length;
        var index = Array.IndexOf(KICK_OUT_LIMIT_OPTIONS, GuildData.totalDaysToAutoKick);
        // A value outside the enum is treated as two weeks, and the step is then taken from there.
        if (index < 0) index = Array.IndexOf(KICK_OUT_LIMIT_OPTIONS, AutoKickOutLimit.TwoWeeks);
        // Wraps at both ends. With four options, going back from index 0 gives (0 - 1 + 4) % 4 =
        // 3.
        GuildData.totalDaysToAutoKick = KICK_OUT_LIMIT_OPTIONS[(index + direction + count) % count];
    }

    void OnRegionPicked(string region)
    {
        // An empty choice stands for the default region, so the draft doesn't end up with an empty
        // id.
        GuildData.SetRegionId(string.IsNullOrEmpty(region) ? GameConsts.Guilds.DEFAULT_GUILD_REGION_ID : region);
        RefreshDisplay();
    }

    /// Derives the guild's tag from its name, unless the player has entered one.
    void TryAutoFillTagFromName()
    {
        if (didUserEditTagManually) return;
        // Draft and field are set together, because the check reads the draft and the player sees
        // the field.
        tagInput.Text = GuildData.tag = GenerateTagFromDisplayName(GuildData.displayName, words.IsOffensive);
    }

    void UpdateSubmittable() => IsSubmittable = !string.IsNullOrWhiteSpace(GuildData.displayName)
        && GuildData.tag is { Length: >= MIN_TAG_LENGTH and <= MAX_TAG_LENGTH };

    /// <summary>
    /// Shows the draft in everything but the text fields, which already hold what the player typed.
    /// Call it after each change to the other settings, as it also updates which power arrows can
    /// be used.
    /// </summary>
    void RefreshDisplay()
    {
        type.Input.Text = GuildData.joinType.ToDisplayString() ?? "";
        power.Input.Text = GuildData.requiredPower.ToGameString(From10K);
        autoKickOut.Input.Text = GuildData.totalDaysToAutoKick.ToDisplayString();
        (power.Left.Interactable, power.Right.Interactable) = (GuildData.requiredPower > 0, CanRaisePower);
        banner.DisplayBanner(GuildData.banner);
        guildFlag.LoadFlag(GuildData.RegionId);
        regionButton.Text = RegionsLocalizationKeys.CountryTerm(GuildData.RegionId).Translate();
    }

    void Explain(SceneObject owner, string title, string text) => tooltips.ShowTooltipUsingPayload(new(owner, new() { Title = title, Description = text }));
}
