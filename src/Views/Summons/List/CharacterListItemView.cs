/*
 * Fills one reusable list panel with a character's scenery, glow, name, rarity, stars, class and
 * avatar, plus a shard slider or a countdown. Build creates the parts once through Template, and
 * SummonListView then calls Init with a CharacterPanelData for each character it lists. Init has
 * to set or hide every part, because a panel can come back with another character. Clicks go to
 * the Open action of the data given last, and disabling the panel clears the avatar.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Engine.Typography;
using Game.Art.Landscapes;
using Game.Avatars;
using Game.Avatars.Slots;
using Game.Characters;
using Game.Heroes.Displays;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.StaticData.Icons;
using Game.Widgets.Badges;
using Game.Widgets.Sliders;
using Game.Widgets.Timers;
using Game.Wording;
using Infrastructure.Wiring;

namespace Game.Summons.List;

/// An entry in the list of summons, for a character who can be obtained by shards or by a fusion.
public sealed class CharacterListItemView : Component
{
    const float Height = 236, GuestWidth = 300, GuestHeight = 192;

    static readonly CharacterAvatarConfiguration heroAvatarConfig = new(default, 1.75f, new(GuestWidth, GuestHeight));
    static readonly CharacterAvatarConfiguration dragonAvatarConfig = new(default, 1.35f, new(GuestWidth, GuestHeight));

    [Inject] readonly IHeroesMemoryPool heroesMemoryPool = null!;

    CharacterPanelData? shown;

    public static TemplateInstantiator<CharacterListItemView> Template { get; } = new(Build);

    public required SpriteGraphic scenery { get; init; }
    public required SpriteGraphic light { get; init; }
    public required LoadCharacterAvatar avatar { get; init; }
    public required Label titleText { get; init; }
    public required SimpleBadgeView rarity { get; init; }
    public required CharacterStars characterStars { get; init; }
    public required CharacterClassAndTypeIcon classIcon { get; init; }
    public required CharacterShardSliderView shardSlider { get; init; }
    public required TextTimerVisuals timer { get; init; }
    public required PanelNotificationController notification { get; init; }

    public void Init(CharacterPanelData panel)
    {
        shown = panel;
        var character = panel.Character;
        var rgbColor = Palette.Rarity(character.Rarity);
        scenery.Object.Name = character.CharClass;
        scenery.Show(new SceneryPanel(new LandscapePicture(CharacterFactionIcons.GetBackground(character.Faction)), IsShaded: true, IsClosed: false));
        light.Show(new Glow(rgbColor, .6f));
        titleText.Says(character.BaseData.LocalizedName);
        rarity.Init(character.Rarity.Translate(), rgbColor);
        characterStars.Init(character);
        classIcon.UpdateIcon(character);
        // The slider and the timer occupy the same bottom-left corner, at y 20 and 22, so a
        // panel's data should ask for one of them at most. Shard panels set ShowsShards and no
        // SecondsLeft; fusion panels set SecondsLeft, if their event ends, and no ShowsShards.
        if (shardSlider.Object.SetActiveState(panel.ShowsShards)) shardSlider.DisplayForCharacterId(character.BaseId);
        if (timer.Object.SetActiveState(panel.SecondsLeft is not null))
            timer.SetRefreshMethod(panel.SecondsLeft!, executeOnSet: false, panel.Expired, isStrict: true);
        // New wins over the exclamation mark. For None, the else branch still runs and passes
        // false, which a reused panel needs to lose its previous mark.
        if (panel.Badge == CharacterPanelData.Sign.New) notification.SetNewNotification("");
        else notification.SetExclamationNotification(panel.Badge == CharacterPanelData.Sign.Exclamation);
        // Init with the same character leaves the loaded avatar alone. The tag must stay
        // nameof(SummonListView), since that screen despawns its pooled characters by this tag
        // when it is disabled.
        if (avatar.CharacterBaseId != character.BaseId)
            avatar.LoadAsListPanelCharacter(character.BaseId,
                character.IsDragon ? dragonAvatarConfig : heroAvatarConfig, heroesMemoryPool, nameof(SummonListView));
    }

    protected override void OnDisable() => avatar.ClearCharacter();

    static CharacterListItemView Build(SceneObject root)
    {
        root.Top(SummonListScene.PanelWidth, Height);
        var scenery = root.Child("Scenery").Add(new SpriteGraphic()).Fill();
        var stage = root.Viewport().Fill(inset: 7);
        var light = stage.Child("Light").Add(new SpriteGraphic()).Bottom(460, 460, x: 180, y: -120);
        var feet = stage.Child("Feet").Bottom(0, 0, x: 180, y: 24);
        var row = root.Child("Kind").Add(new Row { Spacing = 26, FitsContent = true }).TopLeft(0, 40, x: 24, y: 74);
        var classIcon = row.ClassIcon(40);
        var tag = row.Tag("", Palette.Purple);
        var stars = root.Child("Stars").Add(new Row { Spacing = -5, FitsContent = true }).TopLeft(0, 36, x: 24, y: 122);
        var view = root.Add(new CharacterListItemView
        {
            scenery = scenery,
            light = light,
            avatar = feet.Add(new LoadCharacterAvatar()),
            titleText = root.Text("", TextStyles.Title(40)).Aligned(Align.Start).AutoSize(24).TopLeft(400, 56, x: 24, y: 12),
            rarity = tag,
            classIcon = classIcon,
            characterStars = stars.Object.Add(new CharacterStars { width = 36 }),
            shardSlider = root.ShardSlider(320, 50, textSize: 23, canAskForMore: false).BottomLeft(x: 24, y: 20),
            timer = root.Countdown().BottomLeft(x: 24, y: 22),
            notification = root.Badges(),
        });
        // The handler is added once but reads shown at the click, so a reused panel opens its
        // current character. Before the first Init, shown is null and a click does nothing.
        scenery.Clickable().Clicked += () => view.shown?.Open();
        return view;
    }
}
