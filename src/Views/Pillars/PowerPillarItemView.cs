/*
 * Draws one stone and leaves the decisions to its owner. A pillar shows it with a click handler,
 * and the upgrade popup uses two as plain pictures of the present and the next level. Show can be
 * called again at any time to replace the content, while Flash and ShowMaxLevelPopup are short
 * reactions that change no content.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Characters;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Sounds;
using Game.StaticData.Icons;
using Game.Widgets.Audio;
using Game.Widgets.FloatingLabels;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Pillars;

/// A stone of a Pillar of Power, which strengthens the heroes of a class. Shows the stat that the stone increases, the bonus, and the metal for its level.
public sealed class PowerPillarItemView : Component
{
    public const float Width = 148, Height = 108;

    /// The colours of the stones in a pillar of power, which strengthens all heroes of a class. The stones change with each upgrade level: stone, bronze,
    /// silver, gold.
    static readonly RgbColor[] metals = [0x8D84A8, 0xC9783A, 0xB9C4D6, 0xFFC53D];

    [Inject] readonly PillarsOfPowerConfigObject configuration = null!;
    [Inject] readonly IQuickLabelPopper labelPopper = null!;
    [Inject] readonly IAudioManager audio = null!;

    public required Button button { get; init; }
    public required SpriteGraphic backgroundImage { get; init; }
    public required SpriteGraphic iconImage { get; init; }
    public required Label levelText { get; init; }
    public required Label bonusText { get; init; }
    public required SceneObject upgradeNotification { get; init; }
    public required SceneObject flash { get; init; }

    /// <summary>
    /// Everything hangs on the background, so the stone moves and takes clicks as one. The flash is
    /// larger than the stone: it reaches 31 beyond the left and right sides and 41 beyond the top
    /// and bottom.
    /// </summary>
    public static PowerPillarItemView Build(SceneObject root)
    {
        var background = root.Center(Width, Height).Child("Stone").Add(new SpriteGraphic()).Fill();
        return root.Add(new PowerPillarItemView
        {
            backgroundImage = background,
            iconImage = background.Child("Icon").Add(new SpriteGraphic()).TopLeft(54, 54, x: 10, y: 12),
            bonusText = background.Text("", TextStyles.Bright(26)).AutoSize(16).TopRight(76, 50, x: -8, y: 14),
            levelText = background.Text("", TextStyles.Bright(21)).Bottom(130, 32, y: 8),
            upgradeNotification = background.Icon("up", 42).TopRight(x: 6, y: -6).Bobs(height: 5, seconds: 1.4f).Object,
            flash = background.Paint(new Glow(0xFFF3C0, .95f)).Center(210, 190).FadesAway(wait: .1f, seconds: .6f).Hidden().Object,
            button = background.Clickable(),
        });
    }

    /// <summary>
    /// The level must lie between 0 and the highest level, as it is an index into the configured
    /// levels.
    /// </summary>
    public void Show(ModifierType stat, int level, bool canUpgrade)
    {
        // The image type of the level serves as the index into the metals, so its values have to
        // run from 0 to 3 in the order of those colours.
        backgroundImage.Show(new RewardCellBackground(metals[(int)configuration.Levels[level].backgroundImageType]));
        // A stat without a known type or icon leaves the picture as it is.
        if (stat.ToStatType() is { } known && CharacterStatsConfig.GetStatSprite(known) is { } icon) iconImage.ShowIcon(icon);
        levelText.Text = $"{level}/{configuration.MaxLevel}";
        // A stone at level 0 hasn't been upgraded and shows no bonus text, rather than one of
        // zero.
        bonusText.Text = level > 0 ? $"+{configuration.GetBonus(stat, level).GetValueAsRoundedPercentage()}".InPercent() : "";
        upgradeNotification.SetActive(canUpgrade);
    }

    public void Flash()
    {
        audio.PlayRawClip(Effects.Done);
        // Switching it off first makes it start anew even if an earlier flash is still active;
        // setting an active object active would change nothing.
        flash.SetActive(false);
        flash.SetActive(true);
    }

    public void ShowMaxLevelPopup() => labelPopper.PopQuickLabel(this, "Pillars.MaxLevel".Translate(), playSound: true);
}
