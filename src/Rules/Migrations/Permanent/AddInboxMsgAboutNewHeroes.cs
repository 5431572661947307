/*
 * Compares the version stored in the save with the running one and looks in the static data for
 * available heroes and dragons whose minimum version lies between the two. If there are some, one
 * announcement with a paragraph for each of them is put into the save's message cache. Once the
 * save carries the running version, the range is empty and no message is added.
 */
using Game.Characters.Definitions;
using Game.Inbox;
using Game.Saves;
using Game.StaticData;
using Game.StaticData.Colors;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Versions;
using static Game.Wording.GameConsts.InlineSprites;

namespace Game.Migrations.Permanent;

/// Sends the player a message about heroes that were added to the game since the version with which he last saved.
sealed class AddInboxMsgAboutNewHeroes : IPermanentMigration
{
    public void Apply(PlayerSaveData saveData)
    {
        // Without a readable version there is no lower bound for what is new, so such a save gets
        // no message.
        if (!Version.TryParse(saveData.version, out var last)) return;
        var present = Version.Parse(AppVersion.Text);
        // The lower bound is excluded and the upper one included: from 1.2.0 to 1.4.0, a hero of
        // 1.2.0 is left out and one of 1.4.0 is announced. Characters whose minimum version is
        // missing or unreadable get null and drop out.
        var newcomers = (from character in DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas
                         where character.type is Characters.CharacterTypes.CharacterTypeHero or Characters.CharacterTypes.CharacterTypeDragon
                         where character.Availability == DataAvailability.Available
                         let since = Version.TryParse(character.MinimumAppVersion, out var version) ? version : null
                         where since != null && last < since && since <= present
                         select (Character: character, Since: since)).ToList();
        if (newcomers.Count == 0) return;

        var dragons = newcomers.Count(newcomer => newcomer.Character.IsDragon);
        // The name becomes part of the translation keys below, so a changed name needs matching
        // texts. Three newcomers without a dragon give "Heroes" and 3, two dragons alone give
        // "Dragons" and 2, and one dragon among three gives "Thornvale" and 3.
        var (name, count) = dragons == 0 ? ("Heroes", newcomers.Count) : dragons == newcomers.Count ? ("Dragons", dragons) : ("Thornvale", newcomers.Count);
        // A mixed group is counted under the placeholder for heroes, dragons included.
        PlaceholderValue number = (name == "Dragons" ? "newDragonsCount" : "newHeroesCount", count);
        var header = $"Inbox.New{name}UnleashedMessage".Translate(number, ("latestVersionAdded", newcomers.Max(newcomer => newcomer.Since)!.ToString()));
        saveData.playerData.msgCache.Add(new($"migration.new_heroes_{saveData.version}")
        {
            type = ArenaMessage.Types.ClaimableAnnouncement,
            time = GameClock.Current.Now.toRoundedTimestamp(),
            displayText = $"Inbox.New{name}Unleashed".Translate(number),
            infoPath = $"{header}\n\n{string.Join("\n\n", newcomers.Select(newcomer => Introduce(newcomer.Character)))}",
        });
    }

    static IColorsLibrary Colors => DataLoader.Table<ColorsLibraryObject>();

    static string Introduce(CharacterBaseData character) => $"""
        <b><link=characterById_{character.id}><style=URLLink>{character.LocalizedName.InCapitals()}</style></link></b>
        {HeroRarityIcon(character.charValue, Colors)} {"General.Rarity".Translate().With(':')} {character.charValue.Translate()}
        {ClassSpriteName(character.classId)} {"General.Class".Translate().With(':')} {character.classId.Translate()}
        {FactionSpriteName(character.faction)} {"General.Faction".Translate().With(':')} {character.faction.Translate()}
        {RoleSpriteName(character.Role)} {"General.Role".Translate().With(':')} {character.Role.Translate()}
        """;
}
