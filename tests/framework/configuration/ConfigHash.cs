namespace Palvane.Data.Config;

/// <summary>Stands for a build whose shipped text has changed.</summary>
public static class ConfigHash
{
    public static readonly string HashValue = "another";
}
