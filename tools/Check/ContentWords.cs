using System.Text.RegularExpressions;
using Game.Battles.Actions;
using Game.Battles.Conditions;
using Game.Battles.Targets;
using Game.Battles.Triggers;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Definitions;
using Game.Characters.Statuses;
using Game.Characters.Talents;
using Game.StaticData;
using Game.Wording.Abilities;
using Infrastructure.Content;

/// Describes the possible parts of an ability, with the comments from the code.
static partial class ContentWords
{
    static readonly (string Title, Type Kind)[] chapters =
    [
        ("ACTIONS: what a step of a skill does", typeof(BattleAtomicAction)),
        ("STRATEGIES: whom an action meets, its targetSelectionStrategy", typeof(BattleAtomicActionTargetSelectionStrategy)),
        ("FILTERS: which of them, a strategy's targetSelectionFilter", typeof(BattleAtomicActionTargetSelectionFilter)),
        ("TRIGGERS: what sets a skill off by itself, its newTrigger", typeof(BattleTrigger)),
        ("CONDITIONS of a step", typeof(BattleStepCondition)),
        ("CONDITIONS of a trait or talent", typeof(TalentCondition)),
    ];

    /// Prints all actions, targets, triggers and conditions, or only those whose description contains this text.
    public static void Print(string about)
    {
        DataLoader.Open(GameContentLoader.Read(ContentFileReader.Root, out _));        // ignores mistakes, since the author may be about to correct them
        var (comments, users) = (ReadComments("src/Rules"), FindUsers());
        foreach (var (title, abstractKind) in chapters)
        {
            var kinds = ContentReader.KindsOf(abstractKind);
            var common = kinds.Values.Select(kind => ContentReader.MembersOf(kind).Select(member => member.Name))
                .Aggregate((all, members) => all.Intersect(members)).ToHashSet();
            var found = kinds.OrderBy(known => known.Key, StringComparer.Ordinal)
                .Select(known => string.Join('\n', Describe(known.Key, known.Value, common)))
                .Where(entry => entry.Contains(about, StringComparison.OrdinalIgnoreCase)).ToList();
            if (found.Count == 0) continue;
            Console.WriteLine($"{title}\n");
            if (common.Count > 0) Console.WriteLine(string.Join('\n', Members(kinds.Values.First(), common.Contains).Prepend("  all of them")));
            Console.WriteLine($"{string.Join('\n', found)}\n");
        }

        IEnumerable<string> Describe(string name, Type type, HashSet<string> common) =>
        [
            comments.TryGetValue(type.Name, out var what) ? $"  {name}: {what}" : $"  {name}",
            .. Members(type, member => !common.Contains(member)),
            .. users.TryGetValue(type, out var user) ? [$"      such as {user}"] : Array.Empty<string>(),
        ];

        IEnumerable<string> Members(Type type, Predicate<string> isMeant) =>
            from member in ContentReader.MembersOf(type)
            where isMeant(member.Name)
            let limits = member.Limits is { } range ? $" from {range.Least} to {range.Most}" : ""
            select $"      {member.Name}{(member.IsRequired ? " (needed)" : "")}: {Values(member.Type)}{limits}{CommentOn(type, member.Name)}";

        string CommentOn(Type? type, string member)
        {
            for (; type != null; type = type.BaseType)
                if (comments.TryGetValue($"{type.Name}.{member}", out var comment)) return $". {comment}";
            return "";
        }
    }

    static string Values(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type.IsEnum) return string.Join(" | ", Enum.GetNames(type));
        if (type.IsGenericType) return $"a list of: {string.Join(", ", type.GetGenericArguments().Select(Values))}";
        return type == typeof(bool) ? "true | false"
            : type == typeof(int) ? "a whole number"
            : type == typeof(float) ? "a number"
            : type == typeof(string) ? "a text"
            : type == typeof(CharacterModifier) ? "\"ModifyAttack * 1.2\" and the like"
            : type == typeof(CharacterStatusBaseData) ? "the name of a status"
            : type == typeof(BattleAtomicActionTargetSelectionStrategy) ? "a strategy"
            : type == typeof(BattleAtomicActionTargetSelectionFilter) ? "a filter"
            : type.Name;
    }

    /// The comments by name: that of a class, or of a class and its property.
    static Dictionary<string, string> ReadComments(string folder)
    {
        var comments = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var file in Directory.EnumerateFiles(folder, "*.cs", SearchOption.AllDirectories))
        {
            var (owner, comment) = ("", "");
            foreach (var line in File.ReadLines(file).Select(line => line.Trim()))
            {
                if (line.StartsWith("/// "))
                {
                    comment += $" {line[4..]}";
                    continue;
                }
                var declared = Declaration().Match(line);
                if (declared.Groups["class"] is { Success: true, Value: var name }) owner = name;
                var key = declared.Groups["member"] is { Success: true, Value: var member } ? $"{owner}.{member}" : owner;
                if (declared.Success && comment != "") comments.TryAdd(key, comment.Trim());
                comment = "";
            }
        }
        return comments;
    }

    /// The displayed description of an ability that uses each part, preferably of a hero.
    static Dictionary<Type, string> FindUsers()
    {
        var (skills, users) = (new Dictionary<string, CharacterAttributesBaseData>(), new Dictionary<Type, string>());
        var reader = new ContentReader(ContentFileReader.Root)
        {
            SkippedMembers = new HashSet<string> { "look" },
            OnValue = (value, place) =>
            {
                if (value is CharacterAttributesBaseData skill) skills[place()] = skill;
                if (!Array.Exists(chapters, chapter => chapter.Kind.IsInstanceOfType(value))) return;
                var user = Skill().Match(place()).Value;
                if (!users.TryGetValue(value.GetType(), out var known) || !IsHero(known) && IsHero(user)) users[value.GetType()] = user;
            },
        };
        TableSet.Read(reader, [.. typeof(CharacterBaseData).Assembly.GetTypes().Where(type => type.IsClass && TableSet.MarkOf(type) != null)]);
        CharacterAttributesBaseData[] rows =
        [
            .. reader.Rows<CharacterAbilityBaseData>().Values, .. reader.Rows<CharacterTraitBaseData>().Values,
            .. reader.Rows<CharacterStatusBaseData>().Values, .. reader.Rows<CharacterTalentBaseData>().Values,
        ];
        foreach (var row in rows) skills[reader.PlaceOf(row)] = row;
        return users.ToDictionary(user => user.Key, user => user.Value + Explain(skills.GetValueOrDefault(user.Value)));

        static string Explain(CharacterAttributesBaseData? skill) => skill == null ? "" : $": {skill.CreateDescription(formatForTooltip: false).ReplaceLineEndings(" ")}";

        static bool IsHero(string place) => place.StartsWith("characters/heroes", StringComparison.Ordinal);
    }

    [GeneratedRegex(@"\bclass (?<class>\w+)|^(\[.*\] )?public [^(=]*?(?<member>\w+) \{ get")]
    private static partial Regex Declaration();

    /// Matches the file, the row, and the ability within it.
    [GeneratedRegex(@"^[^:]+: [\w-]+(\.character\w+\[\d+\])?")]
    private static partial Regex Skill();
}
