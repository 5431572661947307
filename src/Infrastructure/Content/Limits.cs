namespace Infrastructure.Content;

/// The smallest and largest value that content may set for this member.
[AttributeUsage(AttributeTargets.Property)]
public sealed class AllowedRangeAttribute(double least, double most) : Attribute
{
    public double Least => least;
    public double Most => most;

    public bool Includes(double value) => value >= least && value <= most;
}

/// The text must be the name of a file in this content folder, without extension.
[AttributeUsage(AttributeTargets.Property)]
public sealed class FileReferenceAttribute(string folder) : Attribute
{
    public string Folder => folder;
}
