namespace Stage;

/// <summary>The canvases that fill the screen, from bottom to top.</summary>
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
            // There are only a few canvases, which are mostly sorted already. Equal ones stay in scene order.
            var at = kept++;
            for (; at > 0 && canvases[at - 1].Order > canvas.Order; at--)
                canvases[at] = canvases[at - 1];
            canvases[at] = canvas;
        }
        canvases.RemoveRange(kept, canvases.Count - kept);
    }
}
