namespace Game.Characters;

/// What a list of heroes can be narrowed to: one role, or a whole category.
public readonly record struct CharacterRoleOrCategory
{
    /// The categories, then the roles by name; a dragon's role is never offered.
    public static readonly IReadOnlyList<CharacterRoleOrCategory> FILTERABLE_ROLES_AND_CATEGORIES_BY_ORDER =
    [
        .. Enum.GetValues<CharacterRoleCategory>().Select(category => new CharacterRoleOrCategory(category)),
        .. Enum.GetValues<CharacterRole>().Where(role => role != CharacterRole.Dragon)
            .OrderBy(role => role.ToString(), StringComparer.Ordinal).Select(role => new CharacterRoleOrCategory(role)),
    ];

    public CharacterRoleOrCategory(CharacterRole role) => (IsRole, Role) = (true, role);
    public CharacterRoleOrCategory(CharacterRoleCategory category) => Category = category;

    public bool IsRole { get; }
    public CharacterRole Role { get; }
    public CharacterRoleCategory Category { get; }

    public bool DoesMatchCharacter(ICharacter character) => IsRole ? character.Role == Role : character.Role.ToCategory() == Category;
}
