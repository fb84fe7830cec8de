namespace Stage;

/// <summary>The canvases that fill the screen. Those that appear in front of others come last.</summary>
internal static class CanvasOrder
{
    public static void Fill(List<Canvas> canvases)
    {
        canvases.Clear();
        Search.All(canvases);
        var kept = 0;
        for (var i = 0; i < canvases.Count; i++)
        {
            var canvas = canvases[i];
            if (!canvas.Enabled || canvas.Transform is not RectTransform { IsScreen: true })
                continue;
            // Inserts the canvas by its order. Canvases with the same order stay in the order of the scene.
            var at = kept++;
            for (; at > 0 && canvases[at - 1].Order > canvas.Order; at--)
                canvases[at] = canvases[at - 1];
            canvases[at] = canvas;
        }
        canvases.RemoveRange(kept, canvases.Count - kept);
    }
}
