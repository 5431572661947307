using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Platform;

/// Draws with Skia on the window's OpenGL context.
sealed unsafe class OpenGLRenderTarget : IDisposable
{
    /// Device files of graphics chips under Linux. The last one is for Linux under Windows.
    static readonly string[] gpuDevices = ["/dev/dri", "/dev/nvidiactl", "/dev/dxg"];
    static readonly string[] softwareRenderers = ["llvmpipe", "softpipe", "SwiftShader", "GDI Generic", "Microsoft Basic Render"];
    readonly SDL_Window* window;
    readonly SDL_GLContextState* context;
    readonly GRGlInterface gl;
    readonly GRContext skia;
    GRBackendRenderTarget? target;

    OpenGLRenderTarget(SDL_Window* window, SDL_GLContextState* context, GRGlInterface gl, GRContext skia)
    {
        this.window = window;
        this.context = context;
        this.gl = gl;
        this.skia = skia;
    }

    /// False if there is surely no graphics chip. The driver would then emulate one, which is slower than drawing in memory and takes up to 400 MB more.
    public static bool MayHaveGpu => !OperatingSystem.IsLinux() || gpuDevices.Any(Path.Exists);

    static bool HasGpu
    {
        get
        {
            const uint renderer = 0x1F01;
            var find = (delegate* unmanaged<uint, nint>)SDL_GL_GetProcAddress("glGetString");
            return find is not null && Marshal.PtrToStringUTF8(find(renderer)) is { } name && !softwareRenderers.Any(name.Contains);
        }
    }

    /// Sets the pixel format for OpenGL. Must be called before the window is created.
    public static void Prepare()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
    }

    public static OpenGLRenderTarget? TryOpen(SDL_Window* window)
    {
        var context = SDL_GL_CreateContext(window);
        if (context is null) return null;
        SDL_GL_SetSwapInterval(1);
        // Under X11 the driver returns invalid functions for names that begin with "egl", which Skia would call.
        var gl = !HasGpu ? null : GRGlInterface.Create(name => name.StartsWith("egl") ? 0 : SDL_GL_GetProcAddress(name));
        var skia = gl is null ? null : GRContext.CreateGl(gl);
        if (skia is not null) return new(window, context, gl!, skia);
        gl?.Dispose();
        SDL_GL_DestroyContext(context);
        return null;
    }

    public SKSurface Surface(int width, int height)
    {
        const uint rgba8 = 0x8058;
        target?.Dispose();
        target = new(width, height, 0, 8, new GRGlFramebufferInfo(0, rgba8));
        return SKSurface.Create(skia, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }

    public void Show()
    {
        skia.Flush();
        SDL_GL_SwapWindow(window);
    }

    /// Frees the graphics memory of images that the game has disposed. Otherwise it would only be freed when it is full.
    public void Tidy() => skia.PurgeUnlockedResources(scratchResourcesOnly: true);

    public void Dispose()
    {
        target?.Dispose();
        skia.Dispose();
        gl.Dispose();
        SDL_GL_DestroyContext(context);
    }
}
