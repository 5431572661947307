/*
 * Turns battle events, abilities and statuses into labels that float above characters. Each Load
 * method settles the text, colour and icon, takes a label from one of two pools through
 * CreateLabel, fills it and only then hands it to the shared labelPlacer. Labels in use hang under
 * the character's object and move back under poolContainer when they are returned, which the
 * signal of an unloading battle scene does for both pools at once.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Battles;
using Game.Battles.Visuals;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.StaticData.Colors;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Signals;
using SkiaSharp;

namespace Game.Widgets.FloatingLabels;

public sealed class FloatingLabelHeroWrapper : IFloatingLabelHeroWrapper, IDisposable
{
    /// The size of the word above a damage number in battle, relative to the number. Small, to leave room for the labels of neighbouring characters.
    const string WordSize = "55%";
    readonly HeroFloatingLabelConfig config;
    readonly IColorsLibrary colors;
    readonly IProjectContextSignalBus signalBus;
    readonly SceneObject poolContainer;
    readonly FloatingLabelPool words, numbers;
    readonly CharacterLabelPlacer labelPlacer;

    public FloatingLabelHeroWrapper(HeroFloatingLabelConfig config, IColorsLibrary colors, IProjectContextSignalBus signalBus, Scene scene)
    {
        (this.config, this.colors, this.signalBus) = (config, colors, signalBus);
        poolContainer = scene.Root.Child(nameof(FloatingLabelHeroWrapper));
        labelPlacer = poolContainer.Add(new CharacterLabelPlacer(config));
        words = new(config.Template, poolContainer);
        numbers = new(config.TemplateDamageType, poolContainer);
        signalBus.Subscribe<BattleSceneUnloadingSignal>(OnBattleSceneUnloading);
    }

    public void LoadLabelForType(ISceneElement transform, HeroBattleLabelType labelType, int amount = 0, int imageAmount = 0)
    {
        var look = BattleLabelStyle.Of(labelType, amount);
        // A style without a text gives a null word, which is left out below instead of becoming an
        // empty line.
        var (isNumber, word) = (IsDamageType(labelType), look.Text?.Translate());
        if (isNumber && word is not null) word = $"<size={WordSize}>{word}</size>";
        // OfType drops the nulls, so the separator only appears between two parts. With a word W
        // and the amount 25, a number label shows W in small letters above 25, and another label
        // shows W 25 on one line. With the amount 0, the word stands alone.
        var text = string.Join(isNumber ? '\n' : ' ', new[] { word, amount == 0 ? null : $"{amount}" }.OfType<string>());
        var icon = look.Icon is null ? null : new IconPicture(look.Icon);
        var label = CreateLabel(transform, isNumber ? numbers : words);
        var beside = imageAmount == 0 ? null : imageAmount.ToGameString();
        // Rich text is only turned on for number labels, because the size tag is only added to
        // their word.
        label.Load(text, colors.GetColor(look.Color).ToSkColor(), icon, imageAmount: beside, isRich: isNumber);
        labelPlacer.Add(label);
    }

    public void LoadLabelForAbility(ISceneElement transform, CharacterAbilityBase ability)
        => LoadNamed(transform, ability.LocalizedDisplayName, ability.IconRef is { } icon ? new(icon) : null, new MedalDisc(Palette.Purple));

    public void LoadLabelForStatus(ISceneElement transform, CharacterStatusBaseData status)
        => LoadNamed(transform, status.LocalizedName, status.IconRef is { } icon ? new(icon, IsHarm: !status.IsBuff) : null,
            new StatusIconBackground(status.IsBuff));

    public void ReturnAllToPool()
    {
        words.DespawnAll();
        numbers.DespawnAll();
    }

    public void Dispose()
    {
        // Unsubscribes first, so that a later signal can't move labels into a container that is
        // already destroyed.
        signalBus.TryUnsubscribe<BattleSceneUnloadingSignal>(OnBattleSceneUnloading);
        poolContainer.Destroy();
    }

    /// <summary>
    /// Labels still hanging under characters would be lost with them if those are destroyed, so
    /// they are taken back first.
    /// </summary>
    void OnBattleSceneUnloading(BattleSceneUnloadingSignal signal) => ReturnAllToPool();

    void LoadNamed(ISceneElement transform, string name, IconPicture? icon, StaticSprite background)
    {
        var label = CreateLabel(transform, words);
        label.Load(name, SKColors.White, icon, background);
        labelPlacer.Add(label);
    }

    /// <summary>
    /// The offset is added in world coordinates, so the character's own scale doesn't change it.
    /// </summary>
    FloatingLabel CreateLabel(ISceneElement transform, FloatingLabelPool pool) => pool.Spawn(transform, transform.WorldPosition + config.LabelOffset);

    /// <summary>
    /// These types use the pool of number labels and put the word above the amount. Any other type,
    /// including a new one until it is listed here, gets a word label with one line.
    /// </summary>
    static bool IsDamageType(HeroBattleLabelType type) => type is HeroBattleLabelType.Heal or HeroBattleLabelType.Critical
        or HeroBattleLabelType.Blocked or HeroBattleLabelType.Damage or HeroBattleLabelType.DirectDamageAttack;
}
