namespace Game.Characters;

/// A filter for lists of heroes: one role or a category of roles.
public readonly record struct CharacterRoleOrCategory
{
    /// The filters for lists of heroes, in the order in which they are offered: categories, then roles by name. The role of dragons isn't included.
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
