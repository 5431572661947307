/*
 * Builds and updates one faction's crest, a touch area with the banner, the faction's name, a
 * count and a reward badge. Build creates the parts once, with the count still empty, and Show
 * fills in the progress and prepares the entrance animation each time the factions are presented.
 * Clicks aren't handled here: the home screen subscribes to the button.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Characters;
using Game.Kit;
using Game.StaticData.Icons;
using Game.Widgets.Badges;
using Game.Widgets.Lists;

namespace Game.Heroes.Book;

/// The crest of a faction in the book of heroes. Shows how many of the faction's heroes the player has already discovered.
public sealed class BookOfHeroesFactionCell : Component
{
    public const int Columns = 3;

    public required CharacterFaction Faction { get; init; }
    public required Button button { get; init; }
    public required Label count { get; init; }
    public required PanelNotificationController notificationController { get; init; }
    /// <summary>
    /// Sits on the crest picture, so the count and the badge, which are its children, move along
    /// with it, while the touch area stays in place.
    /// </summary>
    public required AnimatedListItem entrance { get; init; }

    public static BookOfHeroesFactionCell Build(ISceneElement parent, CharacterFaction faction)
    {
        var info = new CharacterFactionInfo(faction);
        var area = parent.Child("Crest").Add(new TouchArea()).Center(200, 200);
        var crest = area.Icon(info.bookSprite!, 156).Top(y: 4);
        area.Text(info.DisplayName, TextStyles.Bright(24)).AutoSize(15).Bottom(196, 34, y: 5);
        return area.Object.Add(new BookOfHeroesFactionCell
        {
            Faction = faction,
            button = area.Clickable(),
            count = crest.Text("", TextStyles.Number(25)).BottomRight(80, 32, x: 22, y: 4),
            notificationController = crest.Child("Corner").Fill(inset: 14).Badges(),
            entrance = crest.Object.Add(new AnimatedListItem { positionOffset = new(0, 40), AnimationDuration = .3f, delayBetweenItems = .07f }),
        });
    }

    public void Show(string knownOfAll, bool hasReward, int listIndex)
    {
        count.Text = knownOfAll;
        notificationController.ShowRewardNotification(hasReward);
        // The animation starts over in each row of three, so the crests with list indexes 1, 4 and
        // 7 all get index 1.
        entrance.PrepareForAnimation(listIndex % Columns);
    }
}
