namespace Infrastructure.Content;

/// The least and the most that content may write there.
[AttributeUsage(AttributeTargets.Property)]
public sealed class AllowedRangeAttribute(double least, double most) : Attribute
{
    public double Least => least;
    public double Most => most;

    public bool Includes(double value) => value >= least && value <= most;
}

/// The text names a file in this folder of the content, without its ending.
[AttributeUsage(AttributeTargets.Property)]
public sealed class FileReferenceAttribute(string folder) : Attribute
{
    public string Folder => folder;
}
