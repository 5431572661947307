/*
 * Builds the game's static data from a content folder in stages that depend on each other. Read
 * first has one ContentReader read the tables and single files, then links them, and only then
 * derives the characters' final values, the battle maps and the campaign. Mistakes from reading,
 * deriving and rule checks are gathered in one list instead of stopping at the first. Load wraps
 * Read for the default folder and refuses content with mistakes, while callers of Read get the
 * content together with the list and must decide for themselves.
 */
using Game.Artifacts;
using Game.Battles;
using Game.Battles.Automation;
using Game.Battles.Control.Scripts;
using Game.Battles.Map;
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters.Abilities;
using Game.Characters.Definitions;
using Game.Characters.Statuses;
using Game.Characters.Talents;
using Game.Empire;
using Game.GuildBosses;
using Game.Inbox;
using Game.Missions.Templates;
using Game.Offers;
using Game.Passes;
using Game.Pillars;
using Game.Players.Seasons;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Rewards.Items;
using Game.Rewards.Progressive;
using Game.Stages;
using Game.StaticData.Colors;
using Game.StaticData.Economy;
using Infrastructure.Content;

namespace Game.StaticData;

/// Reads all that lies under content/ and links it. A new table is a line here.
public static class GameContent
{
    /// <summary>
    /// All of these are read as CharacterBaseData rows, so Read later fetches them together by row
    /// type, not by table name. A further table of characters needs only its name here.
    /// </summary>
    static readonly string[] tablesOfCharacters = ["heroes", "dragons", "enemies", "bosses", "people"];

    /// Content with a mistake is never played.
    public static GameStaticDataContainer Load()
    {
        var content = Read(ContentFile.Root, out var mistakes);
        // All mistakes are reported in one exception, one per line, so two broken entries show up
        // after a single run.
        return mistakes.Count == 0 ? content : throw new InvalidDataException(string.Join('\n', mistakes));
    }

    /// <summary>
    /// Mistakes that are collected don't prevent a result: the content is returned even when the
    /// list isn't empty, so check the list before using it. Failures such as a missing maps folder
    /// still throw.
    /// </summary>
    public static GameStaticDataContainer Read(string folder, out IReadOnlyList<string> mistakes)
    {
        var rewards = new RewardRules();
        // The callback has to be set before the first table is read, because the same RewardRules
        // instance is asked at the end to check the finished content.
        var reader = new ContentReader(folder) { Foreign = new HashSet<string> { "look" }, OnValue = rewards.Note };
        var statuses = reader.Table<CharacterStatusBaseData>("statuses");
        reader.Table<AutomationSchemaData>("schemas");
        reader.Table<CharacterAbilityBaseData>("abilities", "id");
        reader.Table<CharacterTraitBaseData>("traits", "id");
        reader.Table<CharacterTalentBaseData>("talents", "id");
        reader.Table<BattleTileObjectConfig>("tile-objects");
        foreach (var table in tablesOfCharacters) reader.Table<CharacterBaseData>(table, "charClass");
        var episodes = reader.Table<EpisodePlan>("campaign");
        // Characters, statuses, maps and the campaign are left out here, since they are filled in
        // from the rows once these are linked.
        var content = new GameStaticDataContainer
        {
            BattleContent = reader.Single<BattleContent>("battle.json"),
            TalentTrees = reader.Single<TalentTreesDataObject>("talent-trees.json"),
            GameEconomyDataObject = reader.Single<GameEconomyDataObject>("economy.json"),
            RewardsInDiamonds = reader.Single<RewardTypeToDiamondsConversionDataObject>("diamond-values.json"),
            ConsumableItemsData = reader.Single<ConsumableItems>("items.json"),
            RewardBundles = reader.Single<RewardBundlesContainer>("bundles.json"),
            ChanceRewards = reader.Single<ChanceRewardsContainer>("chests.json"),
            ProgressiveRewards = reader.Single<ProgressiveRewardDefinitionsObject>("progressive-rewards.json"),
            RewardsPacksData = reader.Single<PlayerRewardsPacksData>("reward-packs.json"),
            Seasons = reader.Single<SeasonConfigsContainer>("seasons.json"),
            ForgeDefinition = reader.Single<ForgeDefinition>("forge.json"),
            Difficulties = reader.Single<SagaDifficultiesConfigObject>("difficulties.json"),
            CampaignStars = reader.Single<StarsProgressRewardsConfig>("campaign-stars.json"),
            Milestones = reader.Single<GameProgressMilestonesDataObject>("milestones.json"),
            FirstRewards = reader.Single<FtueRewardsDataObject>("first-rewards.json"),
            InboxMessages = reader.Single<InboxMessagesDataObject>("inbox.json"),
            MissionConfigsContainer = reader.Single<MissionConfigsContainer>("missions.json"),
            PillarsOfPowerConfigObject = reader.Single<PillarsOfPowerConfigObject>("pillars.json"),
            ScriptedBattles = reader.Single<ScriptedBattlesDataObject>("scripted-battles.json"),
            ArtifactRecommendations = reader.Single<ArtifactRecommendationData>("artifact-recommendations.json"),
            EnemyArtifacts = reader.Single<EnemiesArtifactCreationData>("enemy-artifacts.json"),
            Offers = reader.Single<OfferDataListObject>("offers.json"),
            OfferLayouts = reader.Single<AllOfferLayoutConfigs>("offer-layouts.json"),
            Passes = reader.Single<PassConfigurationsHolder>("passes.json"),
            GuildBossesDataObject = reader.Single<GuildBossesDataObject>("guild-bosses.json"),
            SceneryStatuses = reader.Single<SceneryBattleStatusMapping>("scenery-statuses.json"),
            ArtifactSets = reader.Table<ArtifactSetData>("artifact-sets", "name"),
            Colors = reader.Single<ColorsLibrary>("colors.json"),
            RewardBackgroundColors = reader.Single<RewardBackgroundColorsObject>("reward-colors.json"),
        };
        // Must follow the last Table or Single call and precede everything that is derived from
        // the rows.
        reader.Link();

        // This is a copy, so mistakes that the reader records after this point would not reach the
        // caller by it. The later steps add theirs to this list directly.
        List<string> found = [.. reader.Mistakes];
        var characters = reader.Rows<CharacterBaseData>();
        // The right-hand sides still see the content from before this statement, and they run from
        // top to bottom, so mistakes in maps are listed before those in the campaign.
        content = content with
        {
            CharactersBaseData = SpendBudgets(content, characters.Values),
            CharacterStatusesBaseData = new(statuses),
            BattleMaps = ReadMaps(Path.Combine(folder, "maps"), reader.Rows<BattleTileObjectConfig>(), found),
            Campaign = new CampaignBuilder(characters, found).Build(episodes),
        };
        // Both checks need the completed content, including the characters and campaign set just
        // above.
        found.AddRange(new ContentRules(reader, content).Check());
        found.AddRange(rewards.Check(content));
        mistakes = found;
        return content;
    }

    /// A summoner is worth what it summons.
    static CharactersBaseData SpendBudgets(GameStaticDataContainer content, IEnumerable<CharacterBaseData> characters)
    {
        // Spend is given only a character, so other content has to reach it through DataLoader.
        // The unspent characters are therefore installed there temporarily, and the previous
        // content returns when the scope is disposed.
        using var scope = DataLoader.Replace(content with { CharactersBaseData = new(characters) });
        // Select is lazy: Spend sees the temporary content only for characters that are enumerated
        // before this method returns.
        return new(characters.Select(CharacterBudget.Spend));
    }

    /// <summary>
    /// Maps are keyed by file name without extension, so maps/bridge.txt becomes "bridge". Ordinal
    /// sorting keeps the order of reported mistakes the same whatever order the file system lists
    /// the files in.
    /// </summary>
    static Dictionary<string, BattleMapData> ReadMaps(string folder, IReadOnlyDictionary<string, BattleTileObjectConfig> tileObjects, List<string> mistakes) =>
        Directory.EnumerateFiles(folder, "*.txt").Order(StringComparer.Ordinal).ToDictionary(
            file => Path.GetFileNameWithoutExtension(file),
            file => new BattleMapText(Path.GetFileNameWithoutExtension(file), tileObjects, mistakes).Read(File.ReadAllText(file)));
}
