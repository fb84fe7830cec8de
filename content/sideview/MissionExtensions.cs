namespace GameContent;

/// <summary>Questions about the progress through the missions.</summary>
internal static class MissionExtensions
{
    /// <summary>Whether the player has not won any mission yet. The screen then shows only the essentials.</summary>
    public static bool IsFirst(this LiveOpsManager missions) => missions.missionIndex + missions.variantIndex == 0;
}
