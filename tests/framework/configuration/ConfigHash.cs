namespace Palvane.Data.Config;

/// <summary>Replaces the hash of the shipped configuration, as if a new version of the game had another configuration.</summary>
public static class ConfigHash
{
    public static readonly string HashValue = "another";
}
