// The least that a program with a window can do: what the game's start is measured against.
using System;
using System.Runtime.InteropServices;
using Engine.Desktop;

const int ColorBuffer = 0x4000;

using var window = new SdlWindow("Empty", new WindowPlace(720, 1280), smallest: (320, 480));
Marshal.GetDelegateForFunctionPointer<Clear>(SdlWindow.GetProcAddress("glClear"))(ColorBuffer);
window.Show();
window.Swap();
Console.WriteLine("Showing nothing");
Console.WriteLine(Environment.WorkingSet);

internal delegate void Clear(int buffers);
