namespace Stage;

internal static class InterfaceShader
{
    public const string Vertex = """
        layout(location = 0) in vec2 position;
        layout(location = 1) in vec2 uv;
        layout(location = 2) in vec4 color;
        layout(location = 3) in uint kind;
        layout(location = 4) in vec4 shape;

        uniform vec2 screen;

        out vec2 point;
        out vec4 tint;
        flat out int how;
        flat out vec4 box;

        void main() {
            gl_Position = vec4(position / screen * 2.0 - 1.0, 0.0, 1.0);
            point = uv;
            tint = color;
            how = int(kind);
            box = shape;
        }
        """;

    public const string Fragment = """
        uniform sampler2D picture;
        uniform sampler2D letters;

        in vec2 point;
        in vec4 tint;
        flat in int how;
        flat in vec4 box;

        out vec4 result;

        // Returns 1 inside the box and 0 outside. The edge is smoothed over one pixel, or over box.w if that is wider.
        float boxCoverage(vec2 pixelStep) {
            vec2 beyond = abs(point) - box.xy + box.z;
            float distance = length(max(beyond, 0.0)) + min(max(beyond.x, beyond.y), 0.0) - box.z;
            float pixel = max(length(pixelStep) * 0.7071, 1e-5);
            if (box.w <= pixel)
                return clamp(0.5 - distance / pixel, 0.0, 1.0);
            return smoothstep(0.5, -0.5, distance / box.w);
        }

        void main() {
            vec2 pixelStep = fwidth(point);
            vec4 sampled = texture(picture, point);
            float letter = texture(letters, point).r;
            result = tint;
            if (how == 0)
                result.a *= boxCoverage(pixelStep);
            else if (how == 2)
                result.a *= letter;
            else
                result *= sampled;
            // An alpha of 0 adds the light of glowing quads to the image without covering anything.
            result = vec4(result.rgb * result.a, how == 3 ? 0.0 : result.a);
        }
        """;
}
