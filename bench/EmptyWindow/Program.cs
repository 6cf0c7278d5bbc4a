// The least that a program with a window can do: what the game's start is measured against. It takes the game's option --size.
using System;
using System.Runtime.InteropServices;
using Engine.Desktop;

const int ColorBuffer = 0x4000, RendererName = 0x1F01;

var (width, height) = DesktopOptions.Parse(args).Size ?? (720, 1280);
using var window = new SdlWindow("Empty", new WindowPlace(width, height), smallest: (320, 480));
Get<Clear>("glClear")(ColorBuffer);
window.Show();
window.Swap();
Console.WriteLine("Showing nothing");
Console.WriteLine(Marshal.PtrToStringUTF8(Get<GetString>("glGetString")(RendererName)));
Console.WriteLine(Environment.WorkingSet);

static T Get<T>(string name) where T : Delegate => Marshal.GetDelegateForFunctionPointer<T>(SdlWindow.GetProcAddress(name));

internal delegate void Clear(int buffers);
internal delegate nint GetString(int name);
