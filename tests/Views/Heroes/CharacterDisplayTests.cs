/*
 * Checks the small displays that follow a character: stars, the box for a name, a party on its
 * places and a single avatar slot. The tests concentrate on what must not linger when a display
 * gets a new hero, is hidden or has its load cancelled. Widgets are mostly built straight under
 * the scene's root, and the host is run where loading or a change needs time.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Avatars;
using Game.Avatars.Slots;
using Game.Characters;
using Game.Heroes.Displays;
using Game.Widgets.FloatingLabels;
using Game.Widgets.Pictures;
using Tests.Screens;
using Xunit;

namespace Tests.Heroes;

public sealed class CharacterDisplayTests : IDisposable
{
    readonly StartedGame started = new();

    SceneObject Root => started.Game.Host.Scene.Root;

    public void Dispose() => started.Dispose();

    [Fact]
    public void Stars_follow_their_hero_and_no_longer_the_one_before()
    {
        var (before, hero) = (Samples.Party[0], Samples.Party[1]);
        (hero.Data.rank, hero.Data.ascensionLevel) = (3, 2);
        var stars = Root.RankStars(size: 35, showsDisabled: true);
        stars.Init(before);
        stars.Init(hero);
        // Both heroes rank up after the row has changed hands, the former one last, so a
        // subscription left on him would redraw the row with his stars.
        hero.RankUpCharacter();
        before.RankUpCharacter();
        var (gold, spent) = StarSprites.StarsByRank(CharacterStarRanks.Gold);
        // Rank 3 has become 4 with ascension 2: two ascended stars, 4 - 2 = 2 gold ones, and 6 - 4
        // = 2 spent places up to six.
        Assert.Equal([StarSprites.ascendedSprite, StarSprites.ascendedSprite, gold, gold, spent, spent], stars.Object.GetAll<SpriteGraphic>(false).Select(star => star.Picture));

        stars.Init(CharacterStarRanks.Silver, 1, 0, 1, 3);
        // The row showed six stars a moment ago; it must not hand out places that the new setting
        // has no use for.
        Assert.Equal((true, false), (stars.GetStarTransform(2) is not null, stars.GetStarTransform(3) is not null));
    }

    [Fact]
    public void A_name_takes_twenty_plain_signs()
    {
        started.Game.Open(CharacterInputBoxScene.Name);
        var (box, heard) = (started.Game.Shown<CharacterInputBox>()!, new List<string>());
        box.Init("What is your name?", "Name", heard.Add, () => heard.Add("closed"));
        // The comma and the exclamation mark are dropped before the length is cut: "Sir O'Hara the
        // 2nd o" has exactly twenty signs, counting spaces.
        box.textField.OnText("Sir O'Hara, the 2nd! of Thornvale");
        Assert.Contains("-_.’", Assert.Single(Root.GetAll<FloatingLabel>(includeInactive: false)).textLabel.Text);
        started.Game.SavePicture("InputBox");
        box.ConfirmPressed();
        started.Game.Host.Run(seconds: 1);
        // The order matters too: the name is reported before the box tells that it has closed.
        Assert.Equal(["Sir O'Hara the 2nd o", "closed"], heard);
    }

    [Fact]
    public void A_party_stands_by_its_places_the_fallen_as_ghosts_and_leaves_when_it_is_hidden()
    {
        var host = started.Game.Host;
        var row = Root.Child("Party").OnCanvas();
        var party = row.Add(new HeroesCanvasContainer { loadAvatars = [.. Enumerable.Range(0, 4).Select(i => row.Child("Place").Move(x: i * 130 - 200).Add(new LoadCharacterAvatar()))] });
        var (living, fallen) = (Samples.Party[0], Samples.Party[2]);
        (living.Position, fallen.Position) = (1, 6);
        // The fallen hero is listed first to show that places come from Position and not from the
        // order of the list. His serial id is missing from the living ones, which makes him a
        // ghost.
        host.Run(() => party.Init([fallen, living], null, HeroesCanvasContainer.LoadTypes.ByPosition, livingCharactersSerialIds: [living.SerialId]));
        started.Game.SavePicture("Ghost");
        // Position 1 lands in slot 1 and position 6 in slot 2; the outer slots stay empty.
        Assert.Equal([null, living, fallen, null], party.loadAvatars.Select(slot => slot.Character));
        Assert.Equal([false, false, true, false], party.loadAvatars.Select(slot => slot.IsDead));

        // Death after loading must show as well: the health changes and the avatar grows its ghost
        // tail without another Init.
        living.CurrHealth = 0;
        host.Run(seconds: .1);
        Assert.True(party.loadAvatars[1].Avatar!.GhostTail.IsActive);
        row.SetActive(false);
        // Inactive objects are searched too, since under a hidden row a search of active ones
        // would find nothing even if avatars had stayed.
        Assert.Empty(row.GetAll<AvatarAnimationParams>(includeInactive: true));
        Assert.All(party.loadAvatars, slot => Assert.Null(slot.Hero));
    }

    [Fact]
    public void A_load_that_is_called_off_leaves_the_slot_to_the_next()
    {
        var (slot, pool) = (Root.Child("Feet").Add(new LoadCharacterAvatar()), started.Get<IHeroesMemoryPool>());
        var (first, second) = (Samples.Party[0].BaseId, Samples.Party[1].BaseId);
        using var change = new CancellationTokenSource();
        started.Game.Host.Run(() =>
        {
            // Both loads are started on the same slot before the first is cancelled, so they
            // really overlap.
            var loads = Task.WhenAll(slot.LoadFromPool(change.Token, pool, first, "test", null), slot.LoadFromPool(default, pool, second, "test", null));
            change.Cancel();
            return loads;
        });
        // Counts hidden avatars as well, so a leftover of the cancelled load would make Single
        // fail.
        Assert.Equal(second, Assert.Single(slot.Object.GetAll<AvatarAnimationParams>(includeInactive: true)).CharacterId);
    }
}
