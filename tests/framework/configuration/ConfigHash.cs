namespace Palvane.Data.Config;

/// <summary>Stands in for a build whose shipped configuration has changed.</summary>
public static class ConfigHash
{
    public static readonly string HashValue = "another";
}
