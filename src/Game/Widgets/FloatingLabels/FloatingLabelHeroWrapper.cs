/*
 * Shows short labels over heroes in battle: words and amounts for events, names for abilities and
 * statuses. Each of these loading methods settles on a pool, lets CreateLabel take a label from it
 * and hang it on the target, and then fills the label with FloatingLabel.Load. A label returns
 * itself to its pool when its animation ends; ReturnAllToPool takes back those still showing, also
 * when the battle scene unloads.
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
using Infrastructure.Pools;
using Infrastructure.Signals;
using SkiaSharp;

namespace Game.Widgets.FloatingLabels;

public sealed class FloatingLabelHeroWrapper : IFloatingLabelHeroWrapper, IDisposable
{
    const int PoolSize = 16;
    readonly HeroFloatingLabelConfig config;
    readonly IColorsLibrary colors;
    readonly IProjectContextSignalBus signalBus;
    readonly SceneObject poolContainer;
    readonly VududuzGenericPool<FloatingLabel> floatingLabelPool, floatingLabelDamageTypePool;

    public FloatingLabelHeroWrapper(HeroFloatingLabelConfig config, IColorsLibrary colors, IProjectContextSignalBus signalBus, Scene scene)
    {
        (this.config, this.colors, this.signalBus) = (config, colors, signalBus);
        poolContainer = scene.Root.Child(nameof(FloatingLabelHeroWrapper));
        floatingLabelPool = Open(config.Template);
        floatingLabelDamageTypePool = Open(config.TemplateDamageType);
        signalBus.Subscribe<BattleSceneUnloadingSignal>(OnBattleSceneUnloading);
    }

    public void LoadLabelForType(IPlaced transform, HeroBattleLabelType labelType, int amount = 0, int imageAmount = 0)
    {
        var look = BattleLabelLook.Of(labelType);
        // Joins only the parts that exist: a text with amount 25 gives the text, a space and 25,
        // amount 0 leaves the text alone, and neither gives an empty string.
        var words = string.Join(' ', new[] { look.Text?.Translate(), amount == 0 ? null : $"{amount}" }.OfType<string>());
        var icon = look.Icon is null ? null : new IconPicture(look.Icon);
        var pool = IsDamageType(labelType) ? floatingLabelDamageTypePool : floatingLabelPool;
        // The label must be given the pool it was spawned from, because it later despawns itself
        // into that one. An imageAmount of 0 is passed as null, which hides the text beside the
        // image.
        CreateLabel(transform, pool).Load(pool, words, colors.GetColor(look.Color).ToPaint(), icon,
            imageAmount: imageAmount == 0 ? null : imageAmount.ToGameString());
    }

    public void LoadLabelForAbility(IPlaced transform, CharacterAbilityBase ability)
        => LoadNamed(transform, ability.DisplayName.TranslateIfKey(), ability.IconRef, new MedalDisc(Palette.Purple));

    public void LoadLabelForStatus(IPlaced transform, CharacterStatusBaseData status)
        => LoadNamed(transform, status.LocalizedName, status.IconRef, new StatusTile(status.EffectType == CharacterStatusBaseData.StatusEffectType.Buff));

    public void ReturnAllToPool()
    {
        floatingLabelPool.DespawnAll();
        floatingLabelDamageTypePool.DespawnAll();
    }

    public void Dispose()
    {
        // Unsubscribes first, so that a late signal can't reach pools that have been drained.
        signalBus.TryUnsubscribe<BattleSceneUnloadingSignal>(OnBattleSceneUnloading);
        floatingLabelPool.Drain();
        floatingLabelDamageTypePool.Drain();
        poolContainer.Destroy();
    }

    void OnBattleSceneUnloading(BattleSceneUnloadingSignal signal) => ReturnAllToPool();

    /// <summary>
    /// Without an icon the ground stays hidden too, since FloatingLabel.Load activates its object
    /// only when there is an icon.
    /// </summary>
    void LoadNamed(IPlaced transform, string name, string? icon, Still ground)
        => CreateLabel(transform, floatingLabelPool).Load(floatingLabelPool, name, SKColors.White, icon is null ? null : new IconPicture(icon), ground);

    FloatingLabel CreateLabel(IPlaced transform, VududuzGenericPool<FloatingLabel> pool)
    {
        var label = pool.Spawn();
        transform.Object.Add(label.Object);
        // Placed after the change of parent and before it is activated, so that it doesn't show up
        // where it was last used.
        label.WorldPosition = transform.WorldPosition + config.LabelOffset;
        label.Object.SetActive(true);
        return label;
    }

    /// <summary>
    /// New labels wait inactive under poolContainer. While shown they hang on a target outside it,
    /// so isValid lets the pool recognise those that are no longer alive.
    /// </summary>
    VududuzGenericPool<FloatingLabel> Open(TemplateRef<FloatingLabel> template) => new(
        PoolSize,
        createObject: () => template.Create(poolContainer, isActive: false),
        despawning: TakeBack,
        isValid: label => label.IsAlive,
        lazyInit: true,
        destroying: label => label.Object.Destroy());

    /// <summary>
    /// Undoes what CreateLabel did: hides the label and takes it off its target, so that it no
    /// longer depends on how long that target lives.
    /// </summary>
    void TakeBack(FloatingLabel label)
    {
        label.Object.SetActive(false);
        poolContainer.Add(label.Object);
    }

    /// <summary>
    /// These types use the pool made from config.TemplateDamageType, the others the one from
    /// config.Template.
    /// </summary>
    static bool IsDamageType(HeroBattleLabelType type) => type is HeroBattleLabelType.Heal or HeroBattleLabelType.Critical
        or HeroBattleLabelType.Blocked or HeroBattleLabelType.Damage or HeroBattleLabelType.DirectDamageAttack;
}
