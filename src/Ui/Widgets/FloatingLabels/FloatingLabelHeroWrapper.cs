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
    readonly HeroFloatingLabelConfig config;
    readonly IColorsLibrary colors;
    readonly IProjectContextSignalBus signalBus;
    readonly SceneObject poolContainer;
    readonly FloatingLabelPool words, numbers;
    readonly LabelCrowd crowd;

    public FloatingLabelHeroWrapper(HeroFloatingLabelConfig config, IColorsLibrary colors, IProjectContextSignalBus signalBus, Scene scene)
    {
        (this.config, this.colors, this.signalBus) = (config, colors, signalBus);
        poolContainer = scene.Root.Child(nameof(FloatingLabelHeroWrapper));
        crowd = poolContainer.Add(new LabelCrowd());
        words = new(config.Template, poolContainer);
        numbers = new(config.TemplateDamageType, poolContainer);
        signalBus.Subscribe<BattleSceneUnloadingSignal>(OnBattleSceneUnloading);
    }

    public void LoadLabelForType(IPlaced transform, HeroBattleLabelType labelType, int amount = 0, int imageAmount = 0)
    {
        var look = BattleLabelLook.Of(labelType, amount);
        var counted = imageAmount == 0 ? null : look.Counted?.Translate(("shieldsAmount", imageAmount));
        var text = string.Join(' ', new[] { counted ?? look.Text?.Translate(), amount == 0 ? null : $"{amount}" }.OfType<string>());
        var icon = look.Icon is null ? null : new IconPicture(look.Icon);
        CreateLabel(transform, IsDamageType(labelType) ? numbers : words)
            .Load(text, colors.GetColor(look.Color).ToPaint(), icon, imageAmount: imageAmount == 0 || counted != null ? null : imageAmount.ToGameString());
    }

    public void LoadLabelForAbility(IPlaced transform, CharacterAbilityBase ability)
        => LoadNamed(transform, ability.LocalizedDisplayName, ability.IconRef, new MedalDisc(Palette.Purple));

    public void LoadLabelForStatus(IPlaced transform, CharacterStatusBaseData status)
        => LoadNamed(transform, status.LocalizedName, status.IconRef, new StatusTile(status.EffectType == CharacterStatusBaseData.StatusEffectType.Buff));

    public void ReturnAllToPool()
    {
        words.DespawnAll();
        numbers.DespawnAll();
    }

    public void Dispose()
    {
        signalBus.TryUnsubscribe<BattleSceneUnloadingSignal>(OnBattleSceneUnloading);
        poolContainer.Destroy();
    }

    void OnBattleSceneUnloading(BattleSceneUnloadingSignal signal) => ReturnAllToPool();

    void LoadNamed(IPlaced transform, string name, string? icon, Still ground)
        => CreateLabel(transform, words).Load(name, SKColors.White, icon is null ? null : new IconPicture(icon), ground);

    FloatingLabel CreateLabel(IPlaced transform, FloatingLabelPool pool)
    {
        var label = pool.Spawn(transform, transform.WorldPosition + config.LabelOffset);
        crowd.Add(label);
        return label;
    }

    static bool IsDamageType(HeroBattleLabelType type) => type is HeroBattleLabelType.Heal or HeroBattleLabelType.Critical
        or HeroBattleLabelType.Blocked or HeroBattleLabelType.Damage or HeroBattleLabelType.DirectDamageAttack;
}
