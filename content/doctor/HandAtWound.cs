namespace GameContent;

/// <summary>Moves the picture of a hand to where players have to press to treat the next wound.</summary>
internal sealed class HandAtWound : Component
{
    protected override void LateStep()
    {
        if (MiniGameBase.Instance is not { } game || Above<Canvas>() is not { } canvas)
            return;
        foreach (var target in game.allMiniGameTargets)
        {
            if (target.progress >= 1 || !target.Object.Active)
                continue;
            // The tool is higher on the screen than the finger that moves it, so players have to press below the wound.
            var place = MiniGameManager.WorldToCanvasPosition(
                (RectTransform)canvas.Transform,
                game.camera,
                target.Transform.Position - game.fingerOffset
            );
            Transform.LocalPosition = new Vector3(place, 0);
            return;
        }
    }
}
