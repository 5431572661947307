/*
 * Fills the parts that all battle character panels share, and keeps the tooltip context in step
 * with the character shown. A derived panel calls InternalInit, which replaces the character in
 * that context, activates the panel and writes to the elements in Parts. OnDisable reverses this
 * by removing the character from the context and clearing Character. So a character who was pushed
 * is popped once, whether the panel moves on to another one or closes.
 */
using Engine;
using Engine.Audio;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Battles.Board.Items;
using Game.Battles.Hud.Abilities;
using Game.Battles.Surfaces;
using Game.Characters;
using Game.Heroes.Displays;
using Game.Kit;
using Game.Players;
using Game.Screens.Tooltips;
using Game.Sounds;
using Game.StaticData.Colors;
using Game.StaticData.Icons;
using Game.Widgets.Audio;
using Infrastructure.Wiring;

namespace Game.Battles.Hud.Info;

/// The common parts of the panels for heroes, enemies and dragons.
public abstract class BattleCharacterInfoPanelBase(BattleCharacterInfoPanelBase.Parts parts) : Component
{
    [Inject] readonly IColorsLibrary colorsLibrary = null!;
    [Inject] readonly IAudioManager audioManager = null!;
    [Inject] readonly IMutableTooltipContextProvider tooltipContext = null!;
    /// <summary>
    /// Set on opening and read in OnDisable, when isEnemy and isSilent are no longer known.
    /// </summary>
    bool closesSilently;

    public sealed record Parts(SpriteGraphic Portrait, Button PortraitButton, SpriteGraphic ClassIcon, Label Level, CharacterStars Stars, Label Name,
        CharacterBattleStatsPanel Stats, SceneObject Statuses, AbilitySelectionPanel Abilities);

    public ICharacter? Character { get; private set; }
    public AbilitySelectionPanel Abilities => parts.Abilities;

    [Inject] protected IInfoTooltipManager InfoTooltipManager { get; private set; } = null!;

    /// <summary>
    /// PartyOverview uses this too, so a hero's portrait looks the same there and in his panel.
    /// </summary>
    internal static Portrait PortraitOf(ICharacter character, bool isEnemy, IColorsLibrary colors) =>
        new(character.CharClass, colors.GetColor(isEnemy ? ColorsLibraryConsts.ENEMY_PARTY_200 : ColorsLibraryConsts.MY_PARTY_200).ToRgbColor());

    /// <summary>
    /// Select is played only for an own character who can still act. An own hero who has acted
    /// gives Inspect, like an enemy.
    /// </summary>
    internal static Sound SoundOfChoice(bool isEnemy, bool didAlreadyAct) => isEnemy || didAlreadyAct ? Effects.Inspect : Effects.Select;

    /// Shows the battle panel with the details of a character. With isSilent, no sound is played.
    protected void InternalInit(ICharacter character, bool isEnemy, bool didAlreadyAct, bool isSilent = false)
    {
        // Must run before Character is assigned, because it compares with the previous one.
        // Showing the same character again is a refresh and makes no sound.
        if (character != Character && !isSilent) audioManager.PlayRawClip(SoundOfChoice(isEnemy, didAlreadyAct));
        // Pops even if the same character is shown again, since the next line pushes him once
        // more.
        if (Character != null) tooltipContext.PopCharacter(Character);
        tooltipContext.PushCharacter(character, isEnemy);
        (Character, closesSilently) = (character, isEnemy || isSilent);
        Object.SetActive(true);

        parts.Portrait.Show(PortraitOf(character, isEnemy, colorsLibrary));
        if (parts.ClassIcon.Object.SetActiveState(!character.IsThingOrMinion))
            parts.ClassIcon.ShowIcon(CharacterClassAndTypeIcons.GetRegularClassIcon(character.ClassId));
        parts.Level.Text = $"{character.DisplayLevel}";
        parts.Stars.Init(character);
        parts.Name.Text = character.DisplayName;
        parts.Stats.Setup(character, isEnemy);
        parts.Abilities.Object.SetActive(true);
        parts.Abilities.Init(character, selectedAbility: null, AbilitySelectionPanel.PanelType.BattleViewOnly);
        SetupStatuses(character);
    }

    protected override void OnCreate() => parts.PortraitButton.Clicked += ExplainClass;

    protected override void OnDisable()
    {
        // Character is null if nothing has been shown since the last closing. Then there is
        // nothing to pop and no sound to play.
        if (Character == null) return;
        if (!closesSilently) audioManager.PlayRawClip(Effects.Deselect);
        tooltipContext.PopCharacter(Character);
        Character = null;
    }

    void SetupStatuses(ICharacter character)
    {
        parts.Statuses.Clear();
        foreach (var status in character.ContextData.CharacterStatuses)
            if (!status.BaseData.IsTechnicalStatus) parts.Statuses.StatusItem(BattleInfoPanelElements.SmallItem)
                .Init(status.BaseData, status.DurationLeft);
    }

    void ExplainClass()
    {
        // Things and minions have no class icon. For others InternalInit has already shown one,
        // which is why Picture is taken as not null.
        if (Character is { IsThingOrMinion: false } character)
            InfoTooltipManager.ShowTooltipForCharacterClass(character, parts.ClassIcon.Picture!, parts.ClassIcon.Object);
    }
}
